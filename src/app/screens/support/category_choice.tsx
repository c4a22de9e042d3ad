/*
 * Loads the categories once when it appears, then offers them as a group of radio tiles. It shows
 * one of three things: the error with a retry, a spinner, or the tiles. The chosen code belongs to
 * the parent, so a reload here doesn't clear it.
 */
import CircularProgress from '@mui/material/CircularProgress';
import { styled } from '@mui/material/styles';
import { useEffect, useState } from 'react';
import { errorMessage } from '../../../core/server/api_exception';
import { type Category, supportCategories } from '../../../core/server/endpoints/support';
import { ds } from '../../format/texts';
import { Callout } from '../../kit/notices';
import { useAction } from '../../kit/use_action';
import type { AppState } from '../../state/app_state';
import { CategoryChip } from './category_chip';

interface CategoryChoiceProps {
  app: AppState;
  /** The code of the category chosen. */
  chosen: string | null;
  onChosen: (code: string) => void;
  /**
   * The id of the element whose words name the group for screen readers.
   */
  titledBy: string;
}

/** The categories that the server proposes. */
export function CategoryChoice({ app, chosen, onChosen, titledBy }: CategoryChoiceProps) {
  // Null means not loaded yet, and keeps the spinner up; an empty list is an answer, and shows a
  // group without tiles.
  const [categories, setCategories] = useState<Category[] | null>(null);
  const { error, run } = useAction();
  const load = () => run(() => supportCategories(app.session.client()), setCategories);
  // biome-ignore lint/correctness/useExhaustiveDependencies: once; then only when asked.
  useEffect(() => void load(), []);

  // Tested before the null check: after a failed first load the categories are still null, and the
  // spinner would otherwise hide the error and its retry.
  if (error !== null) {
    return (
      <Callout kind="alerte" action={{ label: 'Réessayer', onTap: () => void load() }}>
        {errorMessage(error)}
      </Callout>
    );
  }
  if (!categories) return <CircularProgress aria-label="Chargement" sx={{ margin: 2 }} />;
  return (
    <Tiles role="radiogroup" aria-labelledby={titledBy}>
      {categories.map(({ code, label }) => (
        <CategoryChip
          key={ds(code)}
          code={ds(code)}
          label={ds(label)}
          selected={ds(code) === chosen}
          onChosen={() => onChosen(ds(code))}
        />
      ))}
    </Tiles>
  );
}

/** Two in a row, or one where enlarged words don't fit in half of it. */
const Tiles = styled('div')({
  display: 'flex',
  flexWrap: 'wrap',
  gap: 8,
  '& > label': { flex: '0 1 calc(50% - 4px)', maxWidth: '100%' },
});
