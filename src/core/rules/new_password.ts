const SHORTEST = 10;

/** What is wrong with a new password typed twice, while it is being typed. Nothing is trimmed. */
export function newPasswordProblem(password: string, confirmation: string): string | null {
  if (password !== '' && password.length < SHORTEST) return 'Au moins 10 caractères.';
  if (confirmation !== '' && confirmation !== password) return 'Les deux mots de passe sont différents.';
  return null;
}

export function newPasswordReady(password: string, confirmation: string): boolean {
  return password.length >= SHORTEST && confirmation === password;
}
