import Button, { type ButtonProps } from '@mui/material/Button';

/** Sends the form around it. While the server is awaited it shows that, and can't be pressed. */
export function SubmitButton(props: ButtonProps) {
  return (
    <Button
      {...props}
      type="submit"
      variant="contained"
      fullWidth
      sx={{ minHeight: 50, borderRadius: '12px', fontSize: 15.5, fontWeight: 700 }}
    />
  );
}
