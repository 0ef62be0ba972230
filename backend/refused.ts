/** Ends a request with an HTTP error and the answer: a record, or the text that the app may show. */
export class Refused extends Error {
  readonly answer: object;

  constructor(
    readonly status: number,
    answer: string | object,
  ) {
    super(typeof answer === 'string' ? answer : JSON.stringify(answer));
    this.answer = typeof answer === 'string' ? { message: answer } : answer;
  }
}
