/*
 * Draws the pages of the network's line plan as canvases, one below the other, with a spinner
 * during the work and an error message with a retry after a failure. The first run waits until the
 * view exists, because the container comes from the template. A retry takes the same path through
 * `open`, which resets both signals and empties the container before it draws.
 */
import { Component, type ElementRef, inject, signal, viewChild, type AfterViewInit, DestroyRef } from '@angular/core';
import { SpinnerComponent } from '@core/design/buttons/spinner.component';
import { NoDataComponent } from '@core/design/frames/no-data.component';
import { EnvService } from '@core/foundation/environment/env.service';

/**
 * Size on screen against the natural size: a page 1000 points wide is shown 1000 × 0.4 × 96 / 72 ≈
 * 533 pixels wide.
 */
const ZOOM = 0.4;
/** PDF pages are measured in points, screens in pixels. */
const PIXELS_PER_POINT = 96 / 72;
/** Pages are drawn with three times the resolution shown, so that street names can be read when the passenger zooms in. */
const SHARPNESS = 3;

/** Shows the network's map of lines, a PDF file. */
@Component({
  selector: 'app-pdf-viewer',
  imports: [NoDataComponent, SpinnerComponent],
  template: `
    <div #pages class="pages"></div>
    @if (isPdfLoading()) {
      <div class="loader"><app-spinner background="var(--yd-primary)" color="var(--yd-back)" /></div>
    }
    @if (hasFailed()) {
      <app-no-data heading="linePlan.error" text="other.checkConnection" action="other.retry" (acted)="open()" />
    }
  `,
  styles: `
    :host {
      position: relative;
      display: block;
      overflow: auto;
      height: 100%;
      touch-action: pan-x pan-y pinch-zoom;
    }
    .loader {
      position: absolute;
      inset: 0;
      display: grid;
      place-items: center;
    }
    app-no-data {
      margin: 24px 16px;
    }
  `,
  // Lets the keyboard scroll the map.
  host: { tabindex: '0' },
})
export class PdfViewerComponent implements AfterViewInit {
  private readonly env = inject(EnvService).getEnv();
  private readonly pages = viewChild.required<ElementRef<HTMLElement>>('pages');
  private readonly destroyed = inject(DestroyRef);

  protected readonly isPdfLoading = signal(true);
  protected readonly hasFailed = signal(false);

  async ngAfterViewInit(): Promise<void> {
    await this.open();
  }

  protected async open(): Promise<void> {
    this.isPdfLoading.set(true);
    this.hasFailed.set(false);
    // Removes pages that a failed attempt had already drawn, which a retry would otherwise show
    // twice.
    this.pages().nativeElement.replaceChildren();
    // The error ends here, so the spinner goes away after a failure too.
    await this.draw().catch((error: unknown) => {
      console.error(error);
      this.hasFailed.set(true);
    });
    this.pdfLoaded();
  }

  protected pdfLoaded(): void {
    this.isPdfLoading.set(false);
  }

  private async draw(): Promise<void> {
    const { getDocument, GlobalWorkerOptions } = await import('pdfjs-dist');
    // Must be set before `getDocument`, which starts the worker.
    GlobalWorkerOptions.workerSrc = new URL('pdfjs/pdf.worker.min.js', document.baseURI).href;
    const { url_cdn_azure, networkID } = this.env;
    const loading = getDocument({ url: `${url_cdn_azure}plan-des-lignes/ydv2/${networkID}.pdf` });
    // Stops the download and the worker if the passenger leaves before the plan is complete.
    this.destroyed.onDestroy(() => void loading.destroy());
    const plan = await loading.promise;
    // pdf.js counts pages from 1.
    for (let number = 1; number <= plan.numPages; number++) {
      const page = await plan.getPage(number);
      // Gives 0.4 × 96 / 72 × 3 = 1.6 canvas pixels per point: a page 595 points wide gets a
      // canvas of 952 pixels, shown at about 317.
      const viewport = page.getViewport({ scale: ZOOM * PIXELS_PER_POINT * SHARPNESS });
      const canvas = document.createElement('canvas');
      Object.assign(canvas, { width: viewport.width, height: viewport.height });
      canvas.style.cssText = `display: block; width: ${viewport.width / SHARPNESS}px; margin: 0 auto`;
      this.pages().nativeElement.append(canvas);
      await page.render({ canvas, viewport }).promise;
    }
  }
}
