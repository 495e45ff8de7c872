import type { ComponentType } from 'react';
import type { ScreenProps } from './model';
import type { RouteName } from './routeNames';

type Load<Name extends RouteName> = () => Promise<{ default: ComponentType<ScreenProps<Name>> }>;

/** Each screen joins here when it is built, in the order of `routeNames.ts`. Its code is loaded when first needed. */
export const routes: { [Name in RouteName]?: Load<Name> } = {
  SplashScreen: () => import('../feature/login/ui/SplashScreen'),
  LoginScreen: () => import('../feature/login/ui/LoginScreen'),
  LoginScreenQRVA: () => import('../feature/login/ui/LoginScreenQRVA'),
  Tos: () => import('../feature/login/ui/Tos'),
  ForgotPassword: () => import('../feature/login/ui/ForgotPassword'),
  LoginSequence: () => import('../feature/loginSequence/ui/LoginSequence'),
  Upgrading: () => import('../feature/loginSequence/ui/Upgrading'),
  Main: () => import('../feature/home/ui/Main'),
  SessionMain: () => import('../feature/home/ui/SessionMain'),
  TrainerMain: () => import('../feature/home/ui/TrainerMain'),
  NotificationFilter: () => import('../notifications/center/NotificationFilter'),
  NotificationCenter: () => import('../notifications/center/NotificationCenter'),
  ImageCropper: () => import('../feature/profile/ui/ImageCropper'),
  DeveloperTools: () => import('../feature/developerTools/ui/DeveloperTools'),
  EnterpriseOlvendarLogin: () => import('../feature/login/ui/EnterpriseOlvendarLogin'),
};
