import { signInProviders } from './signInProviders';

/** Hands out the providers of a sign-in, such as Google. The whole app shares one instance. */
export class SocialLogin {
  private static singleton?: SocialLogin;

  static getInstance() {
    return (SocialLogin.singleton ??= new SocialLogin());
  }

  socialLogin<Type extends keyof typeof signInProviders>(type: Type) {
    return signInProviders[type];
  }
}
