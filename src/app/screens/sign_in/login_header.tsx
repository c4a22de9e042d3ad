/*
 * Draws the band at the top of the sign-in page: a picture under a veil of the accent colour, a
 * row of actions, and the name, initial and code of the establishment. Name, colours and picture
 * are read from the app state at each render, while the login state helps to decide what the back
 * arrow does. The arrow and the pill can both push the first-run flow; once that push resolves,
 * the error of the login is cleared.
 */
import ArrowBack from '@mui/icons-material/ArrowBack';
import ButtonBase from '@mui/material/ButtonBase';
import IconButton from '@mui/material/IconButton';
import { styled } from '@mui/material/styles';
import Tooltip from '@mui/material/Tooltip';
import universityPicture from '../../../assets/accueil/fond-academy-2.webp';
import schoolPicture from '../../../assets/accueil/fond-ecole.webp';
import { accentColor, defaultBranding } from '../../../core/rules/branding';
import { schoolInitial } from '../../../core/rules/profiles';
import { useDestinations } from '../../destinations';
import { SettingsButton } from '../../kit/app_bar';
import { fewLines } from '../../kit/cut_text';
import { useNavigator, usePage } from '../../navigation/navigator';
import type { AppState } from '../../state/app_state';
import { onColor } from '../../theme/branding';
import { alpha, blend, dayNight, pfill, solidc } from '../../theme/palette';
import type { LoginState } from './login_state';

/** The establishment that the device serves, in its colours, and the way to another one. */
export function LoginHeader({ app, login }: { app: AppState; login: LoginState }) {
  const entry = usePage();
  const navigator = useNavigator();
  const { FirstRunFlow } = useDestinations();
  const changeSchool = async () => {
    await navigator.push(<FirstRunFlow app={app} fromInside />);
    // The same establishment may have been connected for another role, which sets the failure right.
    login.set({ error: null });
  };
  const { academy, knownSchoolName } = app.welcome;
  // Only null or undefined falls through to the general words, so an empty name would be shown as
  // it is.
  const name = knownSchoolName ?? (academy ? 'Votre université' : 'Votre établissement');
  const accent = accentColor(app.branding ?? defaultBranding);
  const { adding } = app.profiles;
  // On the code step the arrow goes through the page entry, so that the back guard set by the
  // login screen takes the person to the password. Otherwise it is there only for a new person
  // while no profile is being added, and does the same as the pill. In the remaining cases `back`
  // is false and no arrow is drawn.
  const back = login.codeStep
    ? { title: 'Retour', go: () => void entry.back() }
    : login.newPerson && !adding && { title: 'Changer d’établissement', go: changeSchool };
  return (
    <Band sx={{ backgroundImage: `${veil(accent)}, url(${academy ? universityPicture : schoolPicture})` }}>
      <Row>
        {back && (
          <Tooltip title={back.title}>
            <IconButton color="inherit" edge="start" data-testid="login-back" onClick={back.go}>
              <ArrowBack />
            </IconButton>
          </Tooltip>
        )}
        <span />
        {!adding && (
          <Pill data-testid="login-change-school" onClick={changeSchool}>
            Changer d’établissement
          </Pill>
        )}
        <SettingsButton app={app} />
      </Row>
      <Identity>
        <Tile aria-hidden sx={{ backgroundColor: pfill(accent), color: onColor(accent) }}>
          {schoolInitial(name)}
        </Tile>
        <div>
          <strong data-testid="brand-name">{name}</strong>
          <small data-testid="login-tenant">{`Code : ${app.tenant ?? '-'}`}</small>
        </div>
      </Identity>
    </Band>
  );
}

/** The accent lies over the picture, so that white text is readable anywhere on it. */
function veil(accent: string): string {
  const fill = solidc(accent);
  const towardsBlack = (day: number, night: number) =>
    dayNight(blend(fill, day, '#000000'), blend(fill, night, '#000000'));
  // Without a direction the gradient runs from top to bottom: the picture shows through the 0.85
  // of the first stop.
  return `linear-gradient(${alpha(towardsBlack(0.55, 0.35), 0.85)}, ${towardsBlack(0.88, 0.5)})`;
}

/**
 * The safe area is in both the height and the padding. With an inset of 44px, 240 less 52 and 18
 * leaves 170px for the content, the same as 196 less 8 and 18 without one.
 */
const Band = styled('header')({
  display: 'flex',
  flexDirection: 'column',
  justifyContent: 'space-between',
  boxSizing: 'border-box',
  flex: 'none',
  minHeight: 'calc(196px + env(safe-area-inset-top))',
  padding: 'calc(8px + env(safe-area-inset-top)) 18px 18px',
  backgroundPosition: 'center 35%',
  backgroundSize: 'cover',
  color: '#FFFFFF',
});

/**
 * The empty span takes the free width and pushes what follows it to the right, so it must stay
 * without content.
 */
const Row = styled('div')({ display: 'flex', alignItems: 'center', gap: 8, '& > span:empty': { flex: 1 } });

/** Over the form. */
const Identity = styled('div')({
  display: 'flex',
  alignItems: 'center',
  gap: 12,
  width: '100%',
  maxWidth: 524,
  margin: '0 auto',
  '& strong': {
    ...fewLines(2),
    fontSize: 20,
    fontWeight: 800,
    lineHeight: 1.2,
  },
  '& small': { display: 'block', marginTop: 3, fontSize: 13 },
});

const Pill = styled(ButtonBase)({
  minHeight: 36,
  padding: '0 14px',
  border: '1px solid #FFFFFF66',
  borderRadius: 18,
  backgroundColor: '#00000033',
  fontSize: 13,
  fontWeight: 600,
  // However large the text, the settings stay in reach.
  overflowWrap: 'anywhere',
});

const Tile = styled('span')({
  display: 'grid',
  placeItems: 'center',
  flex: 'none',
  width: 54,
  height: 54,
  borderRadius: 15,
  border: '1.5px solid #FFFFFF80',
  boxSizing: 'border-box',
  fontSize: 26,
  fontWeight: 800,
});
