/*
 * Stands in for a mission that cannot be played now, and proposes others to open. `VieMissionPage`
 * turns here whenever `available` is not exactly true, before it looks at any play. A tap on a
 * card hands that mission's code to `onOpen`, which puts a new mission page in place of this one.
 */
import MenuBook from '@mui/icons-material/MenuBookOutlined';
import { styled } from '@mui/material/styles';
import type { LifeMission, LifeMissionInShort } from '../../../../core/server/endpoints/life_game';
import { object, objects } from '../../../../core/server/readers';
import { ds } from '../../../format/texts';
import { LifeCard, LifeHeader, lifeMuted } from '../../../shared/life/life_pieces';
import { fgc, fillc } from '../../../theme/palette';
import { LifeList } from '../life_frame';
import { LifeOpening } from '../life_opening';
import { StatusChip } from '../status_chip';

interface WithdrawnProps {
  mission: LifeMission;
  /** Opens another mission, by its code. */
  onOpen: (code: string) => void;
}

/** For a mission that the university has taken back: the others of its theme. */
export function Withdrawn({ mission, onOpen }: WithdrawnProps) {
  // Through `object`, as the theme is not sure to be one; its title is then read with `ds` like
  // the other texts.
  const theme = object<{ title?: unknown }>(mission.theme);
  // With no other missions the list holds just the notice. The code serves both as key and as what
  // is opened, so two missions with the same code would clash.
  return (
    <>
      <LifeHeader title={ds(mission.title, 'Mission')} subtitle={ds(theme.title)} />
      <LifeList data-testid="vie-indisponible">
        <LifeOpening
          icon={MenuBook}
          color={fgc('#C0622B')}
          bg={fillc('#FDEEE2')}
          title="Cette mission n’est pas disponible pour le moment"
        >
          Votre université la relit avant de la remettre en ligne. Vos réflexions restent sur ce téléphone.
        </LifeOpening>
        {objects<LifeMissionInShort>(mission.others).map(({ code, title, minutes, status }) => (
          <LifeCard key={ds(code)} onTap={() => onOpen(ds(code))}>
            <Row>
              <div>
                <b>{ds(title)}</b>
                <small>{`${ds(minutes)} min`}</small>
              </div>
              <StatusChip status={status} />
            </Row>
          </LifeCard>
        ))}
      </LifeList>
    </>
  );
}

/**
 * The text grows from a base of 140px, and the status chip moves to the next line when the two do
 * not fit. `minWidth: 0` lets a long title shrink below its natural width.
 */
const Row = styled('span')({
  display: 'flex',
  flexWrap: 'wrap',
  alignItems: 'center',
  gap: 10,
  '& > div': { flex: '1 1 140px', minWidth: 0 },
  '& b': { display: 'block', fontSize: 15.5, fontWeight: 800 },
  '& small': { color: lifeMuted, fontSize: 13.5 },
});
