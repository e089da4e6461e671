/*
 * Holds back its projected content until a delay has passed and loading is over, and tells its
 * parent when the typing starts and ends.
 */
import { Component, computed, DestroyRef, inject, input, numberAttribute, output, signal, type OnInit } from '@angular/core';

/** A speech bubble of the conversation. Shows typing dots until its text is due. */
@Component({
  selector: 'app-message-box',
  template: `
    @if (isShown()) {
      <ng-content />
    } @else {
      <span class="dots" aria-hidden="true"><i></i><i></i><i></i></span>
    }
  `,
  styleUrl: './message-box.component.scss',
  host: { class: 'message-box', '[class.answer]': 'isAnswer()', '[class.question]': 'isQuestion()' },
})
export class MessageBoxComponent implements OnInit {
  /** How long the typing dots show, in milliseconds. */
  readonly delay = input(0, { transform: numberAttribute });
  /**
   * Keeps the dots after the delay has passed, but does not hold back ziboWrites, which follows
   * the delay alone.
   */
  readonly loading = input<boolean | null>(false);
  readonly isAnswer = input(false);
  readonly isQuestion = input(false);
  readonly ziboWrites = output<boolean>();

  private readonly destroyed = inject(DestroyRef);
  private readonly writing = signal(true);
  protected readonly isShown = computed(() => !this.writing() && !this.loading());

  ngOnInit(): void {
    this.ziboWrites.emit(true);
    const timer = setTimeout(() => {
      this.writing.set(false);
      this.ziboWrites.emit(false);
    }, this.delay());
    // A bubble destroyed before its delay ends never emits false, so the parent must reset its own
    // typing state.
    this.destroyed.onDestroy(() => clearTimeout(timer));
  }
}
