import { issueCertificate } from '../../tools/certificates';
import { createPracticeDirectory } from '../directory';
import { createPracticeSchool, type PracticeSchool } from '../school';
import { keptAuthority } from './authorities';
import { type Listening, listen } from './listen';

/** Which establishments share a server. Ports follow each other in this order, the directory's comes last. */
const SERVERS = [['palmiers', 'flamboyants'], ['univ-demo'], ['savanes']];

/** Answers over http with its own certificate authority, which devices must approve; no directory knows it. */
const APART = 'manguiers';

const HOSTS = ['localhost', '127.0.0.1'];

interface RunningSchool {
  school: PracticeSchool;
  url: string;
}

export interface RunningSchools {
  schools: RunningSchool[];
  directoryUrl: string;
  /** The certificate (PEM) to trust as if it were a public authority's. */
  authority: string;
  close(): void;
}

/** Starts the practice schools and their directory on this machine, from `firstPort` on; 0 takes free ports. */
export async function startSchools(folder: string, firstPort: number): Promise<RunningSchools> {
  const listening: Listening[] = [];
  const nextPort = () => firstPort && firstPort + listening.length;
  const close = () => {
    for (const one of listening) one.close();
  };
  try {
    const authority = await keptAuthority(folder, 'autorite');
    const certificate = await issueCertificate(authority, HOSTS);
    const schools: RunningSchool[] = [];
    for (const codes of SERVERS) {
      const school = createPracticeSchool({ codes });
      listening.push(await listen(school.fetch, certificate, nextPort()));
      schools.push({ school, url: `https://localhost:${listening.at(-1)!.port}` });
    }

    const own = await keptAuthority(folder, APART);
    const apart = createPracticeSchool({ codes: [APART], authority: own.cert });
    listening.push(await listen(apart.fetch, await issueCertificate(own, HOSTS), nextPort()));

    const addressOf = (code: string) =>
      schools.find(({ school }) => school.state.establishments.some((one) => one.code === code))?.url;
    listening.push(await listen(createPracticeDirectory(addressOf).fetch, certificate, nextPort()));
    const [apartPort, directoryPort] = listening.slice(-2).map(({ port }) => port);
    const all = [...schools, { school: apart, url: `http://localhost:${apartPort}` }];
    return {
      schools: all,
      directoryUrl: `https://localhost:${directoryPort}`,
      authority: authority.cert,
      close,
    };
  } catch (failure) {
    close();
    throw failure;
  }
}
