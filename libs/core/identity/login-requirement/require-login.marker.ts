import { AppModule } from '@core/app-module';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { SignInFirstService } from './sign-in-first.service';

type Operation<Arguments extends unknown[], Result> = (...given: Arguments) => Promise<Result>;

/**
 * Marks a method that only a signed-in passenger may run. Others are asked to sign in first. If they don't, the method isn't run.
 */
export function requireLogin<Arguments extends unknown[], Result>(
  _owner: object,
  _name: string,
  descriptor: TypedPropertyDescriptor<Operation<Arguments, Result | undefined>>,
): void {
  const operation = descriptor.value;
  if (!operation) return;
  descriptor.value = async function (this: unknown, ...given: Arguments) {
    if (await AppModule.injector.get(SignInFirstService).ask()) return operation.apply(this, given);
    AppModule.injector.get(ToasterService).enabled({ content: 'other.needAuthentication', onlyAlone: true });
    return undefined;
  };
}
