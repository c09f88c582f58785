import {screenWithoutGesture} from '@library/core/navigation';
import {Forbidden} from './pages/Forbidden';
import {LoginHome} from './pages/LoginHome';

declare global {
  interface HostRoutes {
    LoginHome: void;
    Forbidden: void;
  }
}

export const LoginRoute = {
  LoginHome: screenWithoutGesture(LoginHome),
  Forbidden: screenWithoutGesture(Forbidden),
};
