/*
 * Presents a mission before its first decision: how long it takes, how many decisions it has, its
 * situation and its link to real life. The texts come through `readMission`, so they are strings
 * even where the university left them out. `VieMissionPage` shows this when there is no play to go
 * on with, and also when the play it was given has ended on this device.
 */
import Check from '@mui/icons-material/Check';
import Schedule from '@mui/icons-material/Schedule';
import Signpost from '@mui/icons-material/SignpostOutlined';
import { styled } from '@mui/material/styles';
import { whole } from '../../../../core/server/readers';
import { ds, plural } from '../../../format/texts';
import { usePage } from '../../../navigation/navigator';
import { LifeCard, LifeHeader, lifeAccent, lifeInk } from '../../../shared/life/life_pieces';
import { fgc, fillc, linec, PK } from '../../../theme/palette';
import { IconLine } from '../icon_line';
import { LifeButtons } from '../life_buttons';
import { LifeList } from '../life_frame';
import { RealLife } from '../real_life';
import { SupportBanner } from '../support_banner';
import { readMission } from './mission';
import type { StartProps } from './use_start';

/** What a mission is about, before its first decision. */
export function MissionIntro({ app, mission, busy, onStart }: StartProps) {
  const page = usePage();
  // `banner` is null unless the support is marked as highlighted, and null is what keeps the
  // support banner off the page. An empty text would still show it.
  const { title, theme, minutes, banner, situation, realLife } = readMission(mission);
  // Taken from the mission itself, since `readMission` does not carry it over. It is printed
  // through `ds`, and read as a number just for the plural.
  const { decisions } = mission;
  // While a start is under way 'Plus tard' gets false in place of a handler, and 'Commencer' is
  // told of it through `busy`. Starting passes false, so `useStart` opens the play without
  // restarting it and without clearing the choices kept on the device.
  return (
    <>
      <LifeHeader title={title} subtitle={theme} />
      <LifeList>
        <Chips>
          <span data-warm>
            <Schedule />
            {`${minutes} minutes`}
          </span>
          <span>
            <Signpost />
            {`${ds(decisions)} décision${plural(whole(decisions))}`}
          </span>
        </Chips>
        {banner !== null && <SupportBanner app={app} text={banner} />}
        <LifeCard data-testid="vie-situation">{situation}</LifeCard>
        <RealLife text={realLife} />
        <LifeCard>
          <IconLine icon={Check}>
            Passer une question ou quitter, sans pénalité ; reprise au même endroit.
          </IconLine>
          <IconLine icon={Check}>Vos choix et vos réflexions restent sur ce téléphone.</IconLine>
        </LifeCard>
      </LifeList>
      <LifeButtons
        left={{ label: 'Plus tard', onTap: !busy && (() => page.close()), testId: 'vie-plus-tard' }}
        right={{ busy, label: 'Commencer', onTap: () => onStart(false), testId: 'vie-commencer' }}
      />
    </>
  );
}

/**
 * The warm chip overrides the plain one because an attribute selector outweighs an element
 * selector. Its border turns transparent and is not removed, which keeps both chips the same
 * height.
 */
const Chips = styled('div')({
  display: 'flex',
  flexWrap: 'wrap',
  gap: 8,
  '& > span': {
    display: 'inline-flex',
    alignItems: 'center',
    gap: 6,
    padding: '8px 14px',
    border: `1px solid ${linec('#EDE6DA')}`,
    borderRadius: 24,
    backgroundColor: PK.surface,
    color: lifeInk,
    fontSize: 14,
    fontWeight: 800,
  },
  '& svg': { color: lifeAccent, fontSize: 19 },
  '& > [data-warm]': {
    borderColor: 'transparent',
    backgroundColor: fillc('#FDEEE2'),
    color: fgc('#A4521A'),
    '& > svg': { color: fgc('#C0622B') },
  },
});
