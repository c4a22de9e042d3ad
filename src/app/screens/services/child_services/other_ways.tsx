/*
 * Offers a family two ways out of the services page, its requests and a new message to the school
 * office, each as a card with a line of text and a button. Both buttons go through the same parent
 * navigation and differ only in the section named.
 */
import Button from '@mui/material/Button';
import { styled } from '@mui/material/styles';
import { Card2 } from '../../../kit/cards';
import { AdaptiveGrid } from '../../../kit/layout';
import { useGoParent } from '../../../shared/parent_space/parent_sections';
import type { AppState } from '../../../state/app_state';
import { PK } from '../../../theme/palette';

/** Where else a family goes for a service. */
export function OtherWays({ app }: { app: AppState }) {
  // The names passed to this function must be sections that the parent space knows.
  const goParent = useGoParent(app);
  return (
    <AdaptiveGrid>
      <Card2>
        <Text>
          Les inscriptions et modifications se font auprès de l’établissement : faites votre demande ici.
        </Text>
        <Button
          variant="outlined"
          data-testid="svc-demande"
          onClick={() => goParent('demandes')}
          sx={{ minHeight: 44 }}
        >
          Mes demandes
        </Button>
      </Card2>
      <Card2>
        <Text>Une question sur les services ? Écrivez au secrétariat.</Text>
        <Button variant="outlined" onClick={() => goParent('nouveau-message')} sx={{ minHeight: 44 }}>
          Contacter
        </Button>
      </Card2>
    </AdaptiveGrid>
  );
}

const Text = styled('p')({ margin: '0 0 12px', color: PK.body, lineHeight: 1.45 });
