/*
 * Shows the day's word in full, with the week below it and ways to the favourites and the
 * settings. One load reads both the word and the week; the word feeds the header, the daily
 * notification and the settings page. Drawing another word and coming back from the settings both
 * end in a reload, so what is shown comes from a fresh read. Personal choices live in the local
 * store and are passed to each read.
 */
import FavoriteBorder from '@mui/icons-material/FavoriteBorder';
import Support from '@mui/icons-material/SupportOutlined';
import Tune from '@mui/icons-material/Tune';
import Sun from '@mui/icons-material/WbSunnyOutlined';
import IconButton from '@mui/material/IconButton';
import Tooltip from '@mui/material/Tooltip';
import { useEffect, useRef } from 'react';
import { isoDay } from '../../../core/rules/days';
import type { ServerVerbs } from '../../../core/server/api';
import { Loaded } from '../../exchange/load_frame';
import { optional } from '../../exchange/optional_read';
import { together } from '../../exchange/together';
import { usePageLoad } from '../../exchange/use_page_load';
import { ds } from '../../format/texts';
import { EmptyState } from '../../kit/notices';
import { useNavigator } from '../../navigation/navigator';
import { LifeNote } from '../../shared/life/life_pieces';
import { useVieLocal } from '../../shared/life/use_vie_local';
import type { AppState } from '../../state/app_state';
import { fillc, tonec } from '../../theme/palette';
import { useNow } from '../../use_now';
import { MotDuJourFavorisPage } from './favourites/mot_du_jour_favoris_page';
import { MotDuJourReglagesPage } from './mot_du_jour_reglages_page';
import { WeekCard } from './week_card';
import { MdjCardBody } from './word/mdj_card_body';
import { useOpenLink } from './word/mdj_link';
import { messageOf } from './word/message';
import { drawOther, planNotification, readWeek, readWord } from './word/read_word';
import { WordFrame, WordList } from './word_frame';

interface MotDuJourPageProps {
  app: AppState;
  /** Of a pupil, not of a student. */
  school: boolean;
}

/** The word of the day, those of the week, and the way to the favourites, which need no network. */
export function MotDuJourPage({ app, school }: MotDuJourPageProps) {
  const navigator = useNavigator();
  const openLink = useOpenLink(app);
  const { local: words, change } = useVieLocal(app);
  const today = isoDay(useNow());
  /** The day on which another word was asked for here: the school's may not be the device's. */
  const drawnOn = useRef('');
  // The third argument of readWord is true only if another word was asked for today on this page.
  // Otherwise it is undefined rather than false, which leaves the matter to readWord.
  const read = async (api: ServerVerbs) => {
    // The two reads have different weight: the week is wrapped as optional, so its failure only
    // leaves out the week, while a failure of the word fails the page.
    const [word, week] = await together(
      readWord(api, school, words, drawnOn.current === today || undefined),
      optional(readWeek(api, school, words)),
    );
    return { word, days: week.answer ?? [] };
  };
  const page = usePageLoad(app, read, today);
  // Null while loading or after a failure, so everything outside the loaded part has to cope
  // without a word.
  const answer = page.loading.state === 'shown' ? page.loading.data.word : null;
  // Plans again for each new answer, reloads included, but not for renders that keep the same one.
  useEffect(() => {
    if (answer) void planNotification(app, answer);
  }, [app, answer]);

  // The order matters: the draw is stored and the day marked before the reload, because the read
  // looks at that mark. The draw is filed under the word's own date, with the device's day as a
  // fallback: if the school's word is still Monday's while the phone says Tuesday, the draw
  // belongs to Monday and the mark says Tuesday.
  const drawAnother = async () => {
    await change((store) => drawOther(store, ds(answer?.date) || today));
    // A ref causes no render by itself and is read when the load runs, so the reload just below
    // already sees it. Past midnight it no longer equals today and lapses without being cleared.
    drawnOn.current = today;
    await page.reload();
  };
  // Hands over what the school sent with the word. Without an answer both values are undefined,
  // and the settings page then offers its usual categories and hides the notification rows.
  const openSettings = async () => {
    const { categories, notification } = answer ?? {};
    await navigator.push(
      <MotDuJourReglagesPage app={app} categories={categories} notification={notification} />,
    );
    // Waits for the navigation to finish, since categories may have been switched off there and
    // the word must be read with the new choice.
    await page.reload();
  };
  // The header buttons stand outside the loaded part, so favourites and settings can be opened
  // while the word is loading or after it has failed.
  return (
    <WordFrame
      title="Le mot du jour"
      subtitle={ds((answer && messageOf(answer))?.typeLabel)}
      trailing={
        <>
          <Tooltip title="Mes favoris">
            <IconButton
              data-testid="mdj-ouvrir-favoris"
              color="inherit"
              onClick={() => void navigator.push(<MotDuJourFavorisPage app={app} />)}
            >
              <FavoriteBorder />
            </IconButton>
          </Tooltip>
          <Tooltip title="Réglages">
            <IconButton data-testid="mdj-reglages" color="inherit" onClick={() => void openSettings()}>
              <Tune />
            </IconButton>
          </Tooltip>
        </>
      }
    >
      <Loaded title="Le mot du jour" page={page}>
        {({ word, days }) => {
          // A successful answer may still hold no message. The empty notice then replaces the
          // whole list, the week included.
          const message = messageOf(word);
          if (!message) return <EmptyState icon={Sun} title="Pas de mot du jour pour le moment" />;
          return (
            <WordList data-testid="mdj-page">
              <MdjCardBody
                app={app}
                school={school}
                word={word}
                message={message}
                large
                onOther={() => void drawAnother()}
                onLink={openLink}
              />
              {message.type === 'question' && (
                <LifeNote
                  icon={Support}
                  bg={fillc('#F1EFFC')}
                  fg={tonec('#4F46C8')}
                  onTap={() => openLink({ kind: 'SOUTIEN' })}
                >
                  Une question à garder en tête, sans réponse à écrire. Besoin d’en parler ?
                </LifeNote>
              )}
              {days.length > 0 && <WeekCard app={app} days={days} today={today} />}
            </WordList>
          );
        }}
      </Loaded>
    </WordFrame>
  );
}
