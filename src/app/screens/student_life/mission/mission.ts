import type {
  LifeChoice,
  LifeContent,
  LifeMission,
  LifeStep,
} from '../../../../core/server/endpoints/life_game';
import { isObject, type JsonObject, list, object, objects } from '../../../../core/server/readers';
import { ds } from '../../../format/texts';

/** A mission as it is played: every text that the university leaves out is empty. */
export interface Mission {
  code: string;
  title: string;
  theme: string;
  minutes: string;
  situation: string;
  realLife: string;
  /** Leads to those who can help, while the subject may be hard for the student. */
  banner: string | null;
  steps: Step[];
  lesson: { title: string; text: string; points: string[] };
  /** For the student's own thoughts; null when nothing is asked. */
  question: string | null;
  /** Closes the lesson, and leads to those who can help. */
  reminder: string;
  /** What the student could try. */
  actions: string[];
}

export interface Step {
  code: string;
  situation: string;
  question: string;
  note: string;
  choices: Choice[];
}

export interface Choice {
  code: string;
  text: string;
  detail: string;
  /** From a thought to what is learnt. */
  chain: JsonObject;
  consequences: string[];
  remark: string;
}

export function readMission(mission: LifeMission): Mission {
  const content = object<LifeContent>(mission.content);
  const support = object<{ highlighted?: unknown; banner?: unknown }>(mission.support);
  const lesson = object<{ titre?: unknown; texte?: unknown; points?: unknown }>(content.retour);
  const question = content.questionReflexion;
  const situation = ds(content.situation);
  return {
    code: ds(mission.code),
    title: ds(mission.title),
    theme: ds(object<{ title?: unknown }>(mission.theme).title),
    minutes: ds(mission.minutes),
    situation,
    realLife: ds(content.lienVieReelle),
    banner: support.highlighted === true ? ds(support.banner) : null,
    steps: objects<LifeStep>(content.etapes).map((step, place) => readStep(step, place ? '' : situation)),
    lesson: {
      title: ds(lesson.titre, 'Ce que l’on peut retenir'),
      text: ds(lesson.texte),
      points: texts(lesson.points),
    },
    question: isObject<{ texte?: unknown }>(question) ? ds(question.texte) : null,
    reminder: ds(content.rappelSoutien),
    actions: texts(content.actionsProposees),
  };
}

const readStep = (step: LifeStep, situation: string): Step => ({
  code: ds(step.code),
  situation: ds(step.situation, situation),
  question: ds(step.question),
  note: ds(step.noteChoix),
  choices: objects<LifeChoice>(step.choix).map(readChoice),
});

const readChoice = (choice: LifeChoice): Choice => ({
  code: ds(choice.code),
  text: ds(choice.texte),
  detail: ds(choice.detail),
  chain: object(choice.chaine),
  consequences: texts(choice.consequencesPossibles),
  remark: ds(choice.retourChoix),
});

const texts = (value: unknown) => list(value).map((one) => ds(one));
