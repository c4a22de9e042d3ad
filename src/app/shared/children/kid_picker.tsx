import { styled } from '@mui/material/styles';
import { type Child, chosenAmong } from '../../../core/rules/children';
import { text } from '../../../core/server/readers';
import { PK } from '../../theme/palette';
import { ChildSelector } from './child_selector';

interface KidPickerProps {
  kids: readonly Child[];
  /** The `studentId` of the chosen child; the first one stands for none. */
  selected?: string | null;
  onChanged: (studentId: string) => void;
}

/** At the top of a page about one child: offers a choice only where there is one. */
export function KidPicker({ kids, selected, onChanged }: KidPickerProps) {
  if (kids.length === 0) return null;
  if (kids.length === 1) return <Alone>{onlyChild(kids[0]!)}</Alone>;
  const shown = kids.map((child) => ({
    ...child,
    firstNames: child.name,
    lastName: '',
    className: child.classCode,
  }));
  return (
    <Place>
      <ChildSelector
        data-testid="kid-picker"
        kids={shown}
        selected={chosenAmong(kids, selected)?.studentId}
        onSelect={onChanged}
      />
    </Place>
  );
}

function onlyChild({ name, classCode }: Child): string {
  return [text(name), text(classCode)].filter((part) => part !== '').join(' · ');
}

const Place = styled('div')({ marginBottom: 12 });

const Alone = styled('p')({ margin: '0 0 8px', fontWeight: 700, color: PK.ink });
