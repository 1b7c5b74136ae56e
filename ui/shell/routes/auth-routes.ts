/*
 * Declares the screens below `/auth` for the route tree to attach to their layout. The login page
 * is imported along with its route, while registration and password reset are loaded when they are
 * first needed.
 */
import { createRoute, lazyRouteComponent, redirect } from '@tanstack/react-router'
import { LoginPage } from '@/ui/shell/login/LoginPage'
import { validateLoginSearch } from '@/ui/shell/sign-in/login-search'
import { AuthRoute } from './frame-routes'

const AuthIndexRoute = createRoute({
  getParentRoute: () => AuthRoute,
  path: '/',
  // Thrown before anything is drawn. Without `replace`, a step back from the login would land on
  // `/auth` and be sent forward again.
  beforeLoad() {
    throw redirect({ to: '/auth/login', replace: true })
  },
})

const AuthLoginRoute = createRoute({
  getParentRoute: () => AuthRoute,
  path: 'login',
  validateSearch: validateLoginSearch,
  // The first screen of whoever is signed out comes with the page itself.
  component: LoginPage,
})

const AuthRegisterRoute = createRoute({
  getParentRoute: () => AuthRoute,
  path: 'register',
  component: lazyRouteComponent(() => import('@/ui/shell/registration/RegisterPage'), 'RegisterPage'),
})

const AuthResetPasswordRoute = createRoute({
  getParentRoute: () => AuthRoute,
  path: 'reset-password',
  component: lazyRouteComponent(
    () => import('@/ui/shell/password-reset/ResetPasswordPage'),
    'ResetPasswordPage',
  ),
})

export const authRoutes = { AuthIndexRoute, AuthLoginRoute, AuthRegisterRoute, AuthResetPasswordRoute }
