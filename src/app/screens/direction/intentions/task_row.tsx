import type { ProposedTask } from '../../../../core/server/endpoints/direction_home';
import { ds } from '../../../format/texts';
import type { Icon } from '../../../kit/icon';
import { DRow } from '../../../shared/direction_page';
import { namedIcon } from '../../../shared/named_icon';
import { taskLine } from './task_line';

interface TaskRowProps {
  task: ProposedTask;
  /** In place of the one that the school names. */
  icon?: Icon;
  onTap: (task: ProposedTask) => void;
}

/** One thing to do among others. */
export function TaskRow({ task, icon = namedIcon(task.icon), onTap }: TaskRowProps) {
  return <DRow icon={icon} title={ds(task.label)} text={taskLine(task)} onTap={() => onTap(task)} />;
}
