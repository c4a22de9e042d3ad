import { styled } from '@mui/material/styles';
import { PK } from '../theme/palette';

/** Without its encrypted store the application shows nothing else. */
export function StorageErrorPage({ text }: { text: string }) {
  return (
    <>
      <Bar>TORQUELIN</Bar>
      <Text role="alert" data-testid="storage-error">
        {text}
      </Text>
    </>
  );
}

const Bar = styled('h1')({ margin: 0, padding: '16px 20px', fontSize: 20, color: PK.title });
const Text = styled('p')({ margin: '0 20px', color: PK.body, lineHeight: 1.5 });
