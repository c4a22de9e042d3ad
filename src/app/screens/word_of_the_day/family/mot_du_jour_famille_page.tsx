/*
 * Lists the children an account decides for, with a switch for each. The whole family is loaded at
 * once, and each card gets the words of all the children along with a reload narrowed to those
 * words. A change made in one card therefore goes through the shared record, which is keyed by
 * student id, and leaves the other children's entries as they were. With no child to decide for,
 * the first refusal is shown, or a plain sentence if there was none.
 */
import { styled } from '@mui/material/styles';
import { type Child, childName } from '../../../../core/rules/children';
import { setChildWord } from '../../../../core/server/endpoints/word_of_the_day';
import { Online } from '../../../exchange/load_frame';
import { Unavailable } from '../../../exchange/unavailable';
import { useChange } from '../../../exchange/use_change';
import { type Reload, reloadPart } from '../../../exchange/use_page_load';
import { ds } from '../../../format/texts';
import { Card2 } from '../../../kit/cards';
import { SwitchRow } from '../../../kit/fields/switch_row';
import { Scroll } from '../../../kit/layout';
import { PageFrame } from '../../../kit/page_frame';
import { useSnack } from '../../../navigation/messenger_host';
import type { AppState } from '../../../state/app_state';
import { PK } from '../../../theme/palette';
import { type ChildWords, choiceState, readChildWords, withChoice } from './child_words';

/** Where a family decides for each child whether it reads the word of the day. */
export function MotDuJourFamillePage({ app }: { app: AppState }) {
  return (
    <PageFrame untitled title="Le mot du jour">
      <Online app={app} title="Le mot du jour" load={readChildWords}>
        {({ kids, words, refusals }, reload) => (
          <Scroll>
            <Text>
              Un message court chaque jour sur l’accueil de votre enfant : un conseil, un encouragement, une
              citation ou une question. Rien n’est mesuré.
            </Text>
            {kids.length === 0 && <Text>{refusals[0] ?? 'Aucun enfant rattaché à votre compte.'}</Text>}
            <Cards>
              {kids.map((child) => (
                <ChildCard
                  key={ds(child.studentId)}
                  {...{ app, child, words }}
                  reload={reloadPart(reload, (family, done) => ({ ...family, words: done(family.words) }))}
                />
              ))}
            </Cards>
          </Scroll>
        )}
      </Online>
    </PageFrame>
  );
}

interface ChildCardProps {
  app: AppState;
  child: Child;
  /** Of the whole family. */
  words: ChildWords;
  /**
   * Works on the words alone; the page puts them back into the family, whose children and refusals
   * stay as they are.
   */
  reload: Reload<ChildWords>;
}

function ChildCard({ app, child, words, reload }: ChildCardProps) {
  const studentId = ds(child.studentId);
  // The entry is there because readChildWords stores one for every child under this same text form
  // of the id, before it filters the list.
  const word = words[studentId]!;
  const snack = useSnack();
  const change = useChange(words, reload, snack.error);
  // One change in three parts: what is sent, how the words look once it is done, and how to tell
  // from words read later that the school has it.
  const decide = (enabled: boolean) =>
    change.make({
      content: { studentId, enabled },
      send: () => setChildWord(app.api!, studentId, enabled),
      // Builds on the words passed in, not on those of this render, so a newer entry for a brother
      // or sister isn't overwritten.
      done: (shown) => withChoice(shown, studentId, enabled),
      // The comparison is strict: after switching off, an answer without the field is undefined,
      // not false, and doesn't count as done.
      isDone: (shown) => shown[studentId]?.answer?.enabledForChild === enabled,
    });
  // Without an answer there is no state to put on a switch, so the child keeps its name and a
  // notice. Refused children don't get this far on loading, as readChildWords leaves them out.
  if (!word.answer) {
    return (
      <Card2>
        <Name>{childName(child)}</Name>
        <Unavailable problem={word.problem ?? 'failed'} />
      </Card2>
    );
  }
  // Only an explicit true counts for either field: a missing choice shows as off, and a missing
  // permission from the school locks the switch. It is also locked while a change is under way, so
  // two decisions for one child can't overlap.
  const { schoolEnabled, enabledForChild } = word.answer;
  return (
    <Card2 padding={0}>
      <SwitchRow
        title={childName(child)}
        subtitle={choiceState(word.answer)}
        on={enabledForChild === true}
        disabled={change.busy || schoolEnabled !== true}
        onChange={(on) => void decide(on)}
        data-testid={`mdj-enfant-${studentId}`}
      />
    </Card2>
  );
}

const Text = styled('p')({ margin: '0 0 14px', color: PK.body, lineHeight: 1.4 });

const Cards = styled('div')({ display: 'grid', gap: 10 });

const Name = styled('b')({ display: 'block', marginBottom: 2, color: PK.ink, fontSize: 15 });
