/*
 * Lets the student move between themes with at most three chips: the one shown, the one after it,
 * and a count that opens a sheet with the whole list. Each way of choosing ends in `onTheme` with
 * a theme's code; nothing is remembered here.
 */
import type { LifeCatalogTheme } from '../../../../core/server/endpoints/life_game';
import { counted } from '../../../format/amounts';
import { ds, joined } from '../../../format/texts';
import { ChoiceChip, ChoiceChips } from '../../../kit/choice_chip';
import { SheetFrame } from '../../../kit/dialogs/dialog_frames';
import { ListRow } from '../../../kit/list_row';
import { useNavigator, usePage } from '../../../navigation/navigator';
import { lifeAccent } from '../../../shared/life/life_pieces';
import { ThemeTile } from '../life_theme';
import { missionsOf } from './shown_theme';

interface ThemeChipsProps {
  themes: LifeCatalogTheme[];
  shown: LifeCatalogTheme;
  /**
   * Null when there is a single theme, which leaves its chip alone in the row.
   */
  next: LifeCatalogTheme | null;
  onTheme: (theme: string) => void;
}

/** The theme in sight, the one after it, and the way to all others. */
export function ThemeChips({ themes, shown, next, onTheme }: ThemeChipsProps) {
  const navigator = useNavigator();
  const choose = async () => {
    const theme = await navigator.sheet<string>(<ThemeSheet themes={themes} />);
    // A sheet closed without a choice gives undefined, and the theme then stays as it is.
    if (theme !== undefined) onTheme(theme);
  };
  // Two chips are already in sight, hence the 2 taken off: five themes give '+ 3', and two give no
  // third chip. The sheet lists all five, the two in sight included.
  return (
    <ChoiceChips>
      <ChoiceChip color={lifeAccent} chosen label={ds(shown.short)} data-testid="vie-chip-courant" />
      {next && (
        <ChoiceChip
          color={lifeAccent}
          label={ds(next.short)}
          onTap={() => onTheme(ds(next.code))}
          data-testid="vie-chip-suivant"
        />
      )}
      {themes.length > 2 && (
        <ChoiceChip
          color={lifeAccent}
          label={`+ ${themes.length - 2}`}
          onTap={() => void choose()}
          data-testid="vie-chip-plus"
        />
      )}
    </ChoiceChips>
  );
}

function ThemeSheet({ themes }: { themes: LifeCatalogTheme[] }) {
  // The type must agree with the one given to `navigator.sheet`, as the code passed to `close` is
  // what the chips receive.
  const page = usePage<string>();
  return (
    <SheetFrame title="Thèmes">
      {themes.map((theme) => (
        <ListRow
          key={ds(theme.code)}
          data-testid={`vie-choix-theme-${ds(theme.code)}`}
          start={<ThemeTile theme={theme} size={38} />}
          title={ds(theme.title)}
          text={joined(counted(missionsOf(theme).length, 'mission'), theme.optional === true && 'facultatif')}
          onClick={() => page.close(ds(theme.code))}
        />
      ))}
    </SheetFrame>
  );
}
