import type { Voice } from './platform';

/** No voice is prepared in a browser, so no reading is offered. */
export const browserVoice: Voice = {
  prepare: async () => false,
  async stop() {
    window.speechSynthesis?.cancel();
  },
};
