/*
 * Draws one child's card for today: the name and class on top, then a block for each open service.
 * blocksOf turns the data into titles, problems and ready-made lines, so this code only decides
 * how they look. A child without an open service gets one sentence instead of blocks.
 */
import ChildCare from '@mui/icons-material/ChildCare';
import { styled } from '@mui/material/styles';
import { text } from '../../../../core/server/readers';
import { Unavailable } from '../../../exchange/unavailable';
import { joined } from '../../../format/texts';
import { Panel } from '../../../kit/cards';
import { Section } from '../../../kit/headings';
import { Tag } from '../../../kit/marks';
import { Nothing } from '../../../kit/notices';
import { PK } from '../../../theme/palette';
import type { ChildToday } from './read_services';
import { type Block, blocksOf } from './service_lines';

/** What each open service of one child holds today. */
export function ChildPanel({ today }: { today: ChildToday }) {
  const { name, classCode } = today.child;
  // Each service has its own fixed title and appears at most once, which is why the title can
  // serve as the key below.
  const blocks = blocksOf(today);
  return (
    <Panel>
      <Section icon={ChildCare} title={joined(text(name), text(classCode))} />
      {blocks.length === 0 && <Nothing>Aucun service annexe n’est ouvert dans l’établissement.</Nothing>}
      {blocks.map((block) => (
        <ServiceBlock key={block.title} block={block} />
      ))}
    </Panel>
  );
}

/**
 * A service that is still waiting is left to Unavailable, and any other problem becomes one plain
 * sentence. The lines are drawn regardless of the problem; blocksOf leaves them empty when there
 * is no answer.
 */
function ServiceBlock({ block: { title, problem, lines } }: { block: Block }) {
  return (
    <Service>
      <h3>{title}</h3>
      {problem === 'waiting' && <Unavailable problem={problem} />}
      {problem && problem !== 'waiting' && <Nothing>Information indisponible.</Nothing>}
      {lines.map(({ words, tag, note }, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: two lines may say the same, as two copies of a book do.
        <p key={place}>
          <span>{words}</span>
          {tag && <Tag {...tag} />}
          {note && <small>{note}</small>}
        </p>
      ))}
    </Service>
  );
}

/**
 * The rule for neighbours draws a border only between two services, not above the first. In a
 * line, the words start from 12em and take the free width, so a tag or note wraps below them on a
 * narrow screen.
 */
const Service = styled('section')({
  padding: '10px 0',
  color: PK.body,
  fontSize: 14,
  '& + &': { borderTop: `1px solid ${PK.lineSoft}` },
  '& h3': { margin: '0 0 4px', color: PK.ink, fontSize: 14.5, fontWeight: 700 },
  '& p': {
    display: 'flex',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: '2px 8px',
    margin: 0,
    padding: '3px 0',
  },
  '& p > span:first-of-type': { flex: '1 1 12em', minWidth: 0, overflowWrap: 'anywhere' },
  '& small': { color: PK.muted, fontSize: 13 },
});
