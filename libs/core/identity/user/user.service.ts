import { Service } from '@angular/core';
import { BehaviorSubject, type Observable } from 'rxjs';

export interface UserState {
  id: string;
}

@Service()
export class UserService {
  private readonly user = new BehaviorSubject<UserState | null>(null);

  getState(): Observable<UserState | null> {
    return this.user.asObservable();
  }

  isConnected(): boolean {
    return !!this.user.value;
  }
}
