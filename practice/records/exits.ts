import { memory } from '../frame';
import { localId, type Pupil } from '../pupils';

/** A pupil who left before the end of today's lessons. */
export interface EarlyExit {
  pupil: Pupil;
  kind: 'AUTORISEE' | 'SANS_AUTORISATION';
  time: string;
  /** When the gate read the badge; absent for who was not seen there. */
  gateTime?: string;
}

const LEFT: Record<string, Omit<EarlyExit, 'pupil'>> = {
  'el-9': { kind: 'SANS_AUTORISATION', time: '08:30', gateTime: '08:34' },
  'el-17': { kind: 'SANS_AUTORISATION', time: '08:30', gateTime: '08:35' },
  'el-20': { kind: 'AUTORISEE', time: '09:00', gateTime: '09:05' },
  'el-55': { kind: 'SANS_AUTORISATION', time: '09:30' },
  'el-56': { kind: 'SANS_AUTORISATION', time: '09:30' },
};

export const earlyExits = memory((school) =>
  school.pupils.flatMap((pupil): EarlyExit[] => {
    const exit = LEFT[localId(pupil.id)];
    return exit ? [{ ...exit, pupil }] : [];
  }),
);
