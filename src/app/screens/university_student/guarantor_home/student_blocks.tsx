/*
 * Draws one student of a guarantor's list: a card with the rights granted, then the state of the
 * fees. The fees view is costly to draw in numbers, so it waits until its place comes into sight,
 * except for the first student. Receipts are opened from here with the link's id, while declaring
 * is left to the parent through `onDeclare`.
 */
import AccountBalanceWallet from '@mui/icons-material/AccountBalanceWalletOutlined';
import Block from '@mui/icons-material/Block';
import CheckCircle from '@mui/icons-material/CheckCircleOutlined';
import Shield from '@mui/icons-material/ShieldOutlined';
import { styled } from '@mui/material/styles';
import { useRef } from 'react';
import type { SchoolPayments } from '../../../../core/server/endpoints/payments';
import {
  type GuaranteedStudent,
  guarantorReceipt,
  type StudentAccount,
} from '../../../../core/server/endpoints/student_fees';
import { count, isObject, object, objects } from '../../../../core/server/readers';
import { ds, joined } from '../../../format/texts';
import { Card2 } from '../../../kit/cards';
import { Tag } from '../../../kit/marks';
import { Nothing } from '../../../kit/notices';
import { academyTone } from '../../../shared/academy_tone';
import { useOpenProtected } from '../../../shared/file_preview/use_open_protected';
import type { AppState } from '../../../state/app_state';
import { PK } from '../../../theme/palette';
import { StatusColors } from '../../../theme/status_colors';
import { useSeen } from '../../../use_seen';
import { AcademyFeesView, Blocks } from '../fees/academy_fees_view';
import { summaryOf } from '../fees/student_account';

interface StudentBlocksProps {
  app: AppState;
  student: GuaranteedStudent;
  /** The first one on the page: its account is drawn at once. */
  first: boolean;
  /** How this access ends. */
  revokeNote: string;
  /**
   * Called on a tap, without arguments: the parent has already bound the student to it.
   */
  onDeclare: () => void;
}

/** What one student lets see, then the fees. */
export function StudentBlocks({ app, student, first, revokeNote, onDeclare }: StudentBlocksProps) {
  const open = useOpenProtected(app);
  const place = useRef<HTMLDivElement>(null);
  // `useSeen` must stay on the left of `||`. Written the other way round, the hook would be
  // skipped where `first` is true, and React needs the same hooks in the same order on each
  // render.
  const drawn = useSeen(place) || first;
  const { name, kindLabel, program, rights, canDeclare } = student;
  const linkId = ds(student.linkId);
  const account = object<StudentAccount>(student.account);
  // All three must hold: the link allows it, the school takes payments at a distance, and
  // something is left to pay. The flags must be exactly true, so a missing one counts as no. With
  // both true, 5000 left offers the button and 0 left doesn't.
  const declares =
    canDeclare === true &&
    object<SchoolPayments>(student.remote).available === true &&
    count(summaryOf(account).remaining) > 0;
  // The fees have three outcomes. An account not marked available shows its message; an available
  // one shows the fees if drawn, and otherwise a blank block. That block needs its height: without
  // it the students below would move up into sight and be drawn too early.
  return (
    <OneStudent ref={place}>
      <Card2
        icon={Shield}
        title={ds(name)}
        trailing={<Tag label={ds(kindLabel)} tone={academyTone('ACCORDE')} />}
        data-testid={`acad-guarantee-${linkId}`}
      >
        {isObject<{ programName?: unknown; level?: unknown }>(program) && (
          <b>{joined(ds(program.programName), ds(program.level))}</b>
        )}
        {objects<{ label?: unknown }>(rights).map(({ label }) => (
          <Right key={ds(label)}>
            <CheckCircle style={{ color: StatusColors.confirmeFg }} />
            {`${ds(label)} : autorisé`}
          </Right>
        ))}
        <Right>
          <Block style={{ color: PK.muted }} />
          Notes, absences, documents : privés
        </Right>
        <Small>{revokeNote}</Small>
      </Card2>
      {account.available !== true && (
        <Card2 icon={AccountBalanceWallet} title="Frais et paiements" data-testid="acad-guarantor-fees">
          <Nothing>{ds(account.message)}</Nothing>
        </Card2>
      )}
      {account.available === true &&
        (drawn ? (
          <AcademyFeesView
            account={account}
            declare={declares && { onTap: onDeclare, testId: `acad-guarantor-declare-${linkId}` }}
            onReceipt={(id) => void open(() => guarantorReceipt(app.api!, linkId, id), id)}
          />
        ) : (
          <Unseen />
        ))}
    </OneStudent>
  );
}

/**
 * `&& + &&` puts the gap between two neighbouring students and none above the first. The doubled
 * `&` makes the rule more specific, so it wins over a plain class rule for the same margin.
 */
const OneStudent = styled(Blocks)({ color: PK.ink, '&& + &&': { marginTop: 26 } });

/** About as high as an account, which is drawn once its student comes into sight: there may be sixty. */
const Unseen = styled('div')({ height: 1400 });

/**
 * `flex: 'none'` keeps the icon at its size when a long label takes up the line.
 */
const Right = styled('div')({
  display: 'flex',
  alignItems: 'center',
  gap: 8,
  marginTop: 8,
  color: PK.body,
  fontSize: 13.5,
  '& > svg': { flex: 'none', fontSize: 19 },
});

const Small = styled('p')({ margin: '10px 0 0', color: PK.muted, fontSize: 12 });
