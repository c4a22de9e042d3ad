/*
 * Serves the routes by which a student starts, restarts, moves through, interrupts and finishes a
 * mission. Handlers look the play up in the list from lifePlaysOf, have changePlay alter it and
 * mostly answer with id and position alone. An interrupted play stays open, since only TERMINEE
 * closes one. Finishing is the step that accepts a closed play, so that it can be sent again.
 */
import { type Asked, bodyOf, once, paths, refuse, signedIn, textsOf } from '../frame';
import { changePlay, type LifePlay, lifePlaysOf } from '../records/life_plays';
import { findMission } from './themes';

const USUAL_POINTS = 30;

/** The university withdraws it whenever somebody is about to finish it. */
const WITHDRAWN_MEANWHILE = 'sujet-qui-circule';

const inShort = ({ id, position }: LifePlay) => ({ id, position });

function playAsked(c: Asked): LifePlay {
  const play = lifePlaysOf(c).find(({ id }) => id === c.req.param('id'));
  return play ?? refuse(404, 'PLAY_NOT_FOUND', 'Cette partie n’existe pas.');
}

/**
 * Stands before restart, position and interrupt: an unknown id ends in 404 and a finished play in
 * 409, so none of them can reopen it.
 */
function underWay(c: Asked): LifePlay {
  const play = playAsked(c);
  if (play.status === 'TERMINEE') refuse(409, 'PLAY_FINISHED', 'Cette mission est déjà terminée.');
  return play;
}

/** The school learns where a student stands in a mission, never what was chosen there. */
export const plays = paths();

plays.post('/academy/jeu/life/plays', async (c) => {
  const { missionCode, operationId } = await textsOf(c, 'missionCode', 'operationId');
  return once(c, operationId, () => {
    const found = findMission(signedIn(c), missionCode);
    // Also keeps out missions that findMission knows but that have no content, such as the one in
    // FORMER.
    if (!found?.mission.content) refuse(409, 'MISSION_INDISPONIBLE', 'Cette mission n’est pas disponible.');
    const all = lifePlaysOf(c);
    // Starting a mission that is under way or interrupted resumes that play at its old position; a
    // new play begins at 1 only when no unfinished one exists.
    const play = all.find(({ mission, status }) => mission === missionCode && status !== 'TERMINEE') ?? {
      id: crypto.randomUUID(),
      mission: missionCode,
      position: 1,
      status: 'EN_COURS',
      at: '',
    };
    if (!all.includes(play)) all.push(play);
    changePlay(c.var.school, play, { status: 'EN_COURS' });
    return inShort(play);
  });
});

plays.post('/academy/jeu/life/plays/:id/restart', (c) => {
  const play = underWay(c);
  changePlay(c.var.school, play, { status: 'EN_COURS', position: 1 });
  return c.json(inShort(play));
});

plays.post('/academy/jeu/life/plays/:id/position', async (c) => {
  const play = underWay(c);
  const { position } = await bodyOf(c);
  // A mission without content gives 0, so every position is refused; with 5 etapes, 1 to 5 pass.
  const total = findMission(signedIn(c), play.mission)!.mission.content?.etapes.length ?? 0;
  if (!Number.isInteger(position) || Number(position) < 1 || Number(position) > total) {
    refuse(400, 'INVALID_BODY', '« position » doit être une décision de la mission.');
  }
  changePlay(c.var.school, play, { status: 'EN_COURS', position: Number(position) });
  return c.json(inShort(play));
});

plays.post('/academy/jeu/life/plays/:id/interrupt', (c) => {
  const play = underWay(c);
  changePlay(c.var.school, play, { status: 'INTERROMPUE' });
  return c.json(inShort(play));
});

/** Counts once, however often it is sent. */
plays.post('/academy/jeu/life/plays/:id/finish', async (c) => {
  // Uses playAsked and not underWay, because a repeated finish must get its answer instead of a
  // 409.
  const play = playAsked(c);
  const { operationId } = await textsOf(c, 'operationId');
  if (operationId !== `vie-fin-${play.id}`) {
    refuse(400, 'OPERATION_ID_INVALID', 'La fin d’une mission porte l’identifiant de sa partie.');
  }
  const all = lifePlaysOf(c);
  if (play.mission === WITHDRAWN_MEANWHILE) {
    // Removed before refuse, which does not return; sending the finish again then ends in 404.
    all.splice(all.indexOf(play), 1);
    refuse(
      409,
      'MISSION_RETIREE',
      'L’université a retiré cette mission pendant que vous la jouiez : elle ne sera pas comptée.',
    );
  }
  // Read before changePlay below, or a first finish would look like a repeat.
  const alreadyFinished = play.status === 'TERMINEE';
  const others = all.filter((one) => one !== play && one.status === 'TERMINEE');
  const { theme, mission } = findMission(signedIn(c), play.mission)!;
  const replayed = others.some((one) => one.mission === play.mission);
  // With missions A and B in one theme, finishing A first gives 1; finishing B later finds A among
  // the others and gives 0.
  const discovers = !others.some((one) => theme.missions.some(({ code }) => code === one.mission));
  if (!alreadyFinished) changePlay(c.var.school, play, { status: 'TERMINEE' });
  return c.json({
    points: mission.points ?? USUAL_POINTS,
    alreadyRewarded: replayed || alreadyFinished,
    alreadyFinished,
    newBadges: mission.badge && !replayed ? [mission.badge] : [],
    stats: { themesDiscovered: discovers ? 1 : 0 },
  });
});
