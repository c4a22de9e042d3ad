/*
 * Shows a message in the middle of the room left to it and, when openWith is given, a sentence and
 * a button that hand the file to another application; with null, the message stands alone.
 */
import DescriptionIcon from '@mui/icons-material/DescriptionOutlined';
import OpenInNewIcon from '@mui/icons-material/OpenInNew';
import { Button } from '@mui/material';
import { styled } from '@mui/material/styles';

interface UnavailableProps {
  message: string;
  /** Null for a file that may only be read here. */
  openWith: (() => void) | null;
}

/** Stands in the place of a file that cannot be shown. */
export function Unavailable({ message, openWith }: UnavailableProps) {
  return (
    <Panel>
      <DescriptionIcon sx={{ fontSize: 44, mb: '10px' }} />
      <Message>{message}</Message>
      {openWith && (
        <>
          <span>Ouvrez-le avec une autre application du téléphone.</span>
          <Button
            variant="contained"
            startIcon={<OpenInNewIcon />}
            onClick={openWith}
            data-testid="apercu-ouvrir-avec-2"
            sx={{ mt: '14px' }}
          >
            Ouvrir avec…
          </Button>
        </>
      )}
    </Panel>
  );
}

/**
 * Takes the height that its neighbours in a column leave free, which keeps the preview's footer at
 * the bottom.
 */
const Panel = styled('div')({
  flex: 1,
  display: 'flex',
  flexDirection: 'column',
  alignItems: 'center',
  justifyContent: 'center',
  padding: 24,
  textAlign: 'center',
});

const Message = styled('strong')({
  marginBottom: 6,
  fontSize: 16,
  fontWeight: 600,
});
