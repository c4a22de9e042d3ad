import { useEffect, useState } from 'react';
import { isoDay } from '../../../core/rules/days';
import type { WordOfTheDay } from '../../../core/server/endpoints/word_of_the_day';
import { useDestinations } from '../../destinations';
import { useReloadTime } from '../../exchange/load_frame';
import { ds } from '../../format/texts';
import { useNavigator } from '../../navigation/navigator';
import { useVieLocal } from '../../shared/life/use_vie_local';
import type { AppState } from '../../state/app_state';
import { useLatest } from '../../use_latest';
import { useNow } from '../../use_now';
import { MdjCardBody } from './word/mdj_card_body';
import { messageOf } from './word/message';
import { drawOther, planNotification, readWord } from './word/read_word';

interface MotDuJourCardProps {
  app: AppState;
  /** Of a pupil, not of a student. */
  school: boolean;
}

/** The word of the day on a home, which is as it would be without this card whenever there is nothing to show. */
export function MotDuJourCard({ app, school }: MotDuJourCardProps) {
  const { MotDuJourPage } = useDestinations();
  const navigator = useNavigator();
  const { local: words, change } = useVieLocal(app);
  const { show } = words.mdjSettings;
  const today = isoDay(useNow());
  const reloaded = useReloadTime();
  const begin = useLatest();
  const [known, setKnown] = useState<{ on: string; word: WordOfTheDay } | null>(null);

  /** `standing`: what stays where the school doesn't answer. */
  const load = async (drawn?: boolean, standing: WordOfTheDay | null = null) => {
    const { show, notify } = words.mdjSettings;
    if (!app.api || (show === false && notify !== true)) return;
    const latest = begin();
    const word = await readWord(app.api, school, words, drawn).catch(() => standing);
    if (!latest()) return;
    setKnown(word && { on: today, word });
    if (word) await planNotification(app, word);
  };
  const word = known?.on === today ? known.word : null;
  // biome-ignore lint/correctness/useExhaustiveDependencies: each day has its word, and a hidden one may be asked back.
  useEffect(() => void load(undefined, word), [today, show, reloaded]);

  const message = word && messageOf(word);
  if (!message || show === false) return null;
  const drawAnother = async () => {
    await change((store) => drawOther(store, ds(word.date) || today));
    await load(true);
  };
  const open = async () => {
    await navigator.push(<MotDuJourPage app={app} school={school} />);
    await load();
  };
  return (
    <MdjCardBody
      app={app}
      school={school}
      word={word}
      message={message}
      onOther={() => void drawAnother()}
      onTap={() => void open()}
    />
  );
}
