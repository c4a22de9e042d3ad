import { styled } from '@mui/material/styles';
import { createContext, type ReactNode, useContext, useLayoutEffect, useRef } from 'react';
import { PK } from '../../theme/palette';

interface FieldsProps {
  children: ReactNode;
  /** What they hold is on its way. */
  sending: boolean;
  /** Something was typed or chosen: what was said of it before, such as a refusal, no longer holds. */
  onEdit?: () => void;
  /** Between one field and the next. */
  gap?: number;
}

const Edited = createContext<(() => void) | undefined>(undefined);

/** Tells the fields around of a choice that is made elsewhere, as in a calendar: browsers tell only of their own fields. */
export const useEdited = () => useContext(Edited);

/**
 * All that a person fills in before sending. While it is sent nothing in it can be changed: a success would take away
 * what was typed meanwhile. The button that sends stands after it.
 */
export function Fields({ children, sending, onEdit, gap = 16 }: FieldsProps) {
  const place = useRef<HTMLFieldSetElement>(null);
  // Not an attribute: the browser would take the focus before we know who had it.
  useLayoutEffect(() => {
    const fields = place.current;
    if (!fields || !sending) return;
    const { activeElement } = document;
    const left =
      activeElement instanceof HTMLElement && fields.contains(activeElement) ? activeElement : null;
    fields.disabled = true;
    return () => {
      fields.disabled = false;
      if (document.activeElement === document.body) left?.focus();
    };
  }, [sending]);
  return (
    <Fieldset ref={place} onChange={onEdit} style={{ gap }}>
      <Edited value={onEdit}>{children}</Edited>
    </Fieldset>
  );
}

const Fieldset = styled('fieldset')({
  display: 'grid',
  gridTemplateColumns: 'minmax(0, 1fr)',
  minWidth: 0,
  margin: 0,
  padding: 0,
  border: 'none',
  color: PK.ink,
  '&:disabled': { opacity: 0.6 },
});
