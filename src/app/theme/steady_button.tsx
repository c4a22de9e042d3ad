import { type ComponentProps, useState } from 'react';

/**
 * The element behind every button. A browser takes the focus away from a button that is disabled, as most are while the
 * school is awaited: the one that has the focus only says that it is, and keeps it. A link names `component="a"`.
 */
export function SteadyButton({ disabled, onFocus, onBlur, ...button }: ComponentProps<'button'>) {
  const [focused, setFocused] = useState(false);
  return (
    <button
      {...button}
      disabled={disabled && !focused}
      aria-disabled={disabled || button['aria-disabled']}
      onFocus={(event) => {
        setFocused(true);
        onFocus?.(event);
      }}
      onBlur={(event) => {
        setFocused(false);
        onBlur?.(event);
      }}
    />
  );
}
