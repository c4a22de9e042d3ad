import Button from '@mui/material/Button';
import { styled } from '@mui/material/styles';
import TextField from '@mui/material/TextField';
import { useEffect, useRef } from 'react';
import { submits } from '../../kit/fields/submits';

/** Takes the number printed on a card, typed by a person, or what a USB scanner types in a burst ended by Enter. */
export function BadgeNumberField({ onTyped }: { onTyped: (text: string) => void }) {
  const field = useRef<HTMLInputElement>(null);
  useScannerFocus(field);

  const submit = () => {
    const { value } = field.current!;
    field.current!.value = '';
    onTyped(value);
  };
  return (
    <Row onSubmit={submits(submit)} autoComplete="off">
      <TextField
        fullWidth
        label="Numéro imprimé (ex. B26-0000001-8)"
        inputRef={field}
        slotProps={{
          htmlInput: {
            'data-testid': 'badge-number',
            autoCapitalize: 'characters',
            autoCorrect: 'off',
            spellCheck: false,
          },
        }}
      />
      <Button type="submit" variant="contained" data-testid="badge-number-ok">
        Valider
      </Button>
    </Row>
  );
}

/** A scanner types wherever the focus is, also after someone touched a button: its first character brings it back. */
function useScannerFocus(field: { current: HTMLInputElement | null }): void {
  useEffect(() => {
    const onKeyDown = ({ key, ctrlKey, metaKey, altKey }: KeyboardEvent) => {
      if (/^\S$/.test(key) && !ctrlKey && !metaKey && !altKey) field.current?.focus();
    };
    document.addEventListener('keydown', onKeyDown);
    return () => document.removeEventListener('keydown', onKeyDown);
  }, [field]);
}

const Row = styled('form')({ display: 'flex', alignItems: 'center', gap: 8, marginTop: 12 });
