import {
  createRootRoute,
  createRoute,
  type ErrorComponentProps,
  lazyRouteComponent,
} from '@tanstack/react-router'
import { RootRouteComponent } from '@/ui/shell/root/RootRouteComponent'
import { RouteError } from '@/ui/shell/route-frame/RouteError'
import { AuthRouteLayout } from '@/ui/shell/sign-in/AuthRouteLayout'

/** What covers the window when something below the route fails. It is there before anything can. */
const windowError =
  (boundary: string) =>
  ({ error }: ErrorComponentProps) => <RouteError error={error} boundary={boundary} placement="window" />

export const RootRoute = createRootRoute({
  component: RootRouteComponent,
  errorComponent: windowError('root'),
})

/** The screens for learners who are signed out. */
export const AuthRoute = createRoute({
  getParentRoute: () => RootRoute,
  path: '/auth',
  component: AuthRouteLayout,
  errorComponent: windowError('auth-segment'),
})

/** The frame of a learner who is signed in; it adds nothing to the address. */
export const AppRoute = createRoute({
  getParentRoute: () => RootRoute,
  id: '_app',
  component: lazyRouteComponent(() => import('@/ui/shell/layout/AppLayout'), 'AppLayout'),
  errorComponent: windowError('user-segment'),
})
