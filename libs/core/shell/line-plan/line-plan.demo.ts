/*
 * Shows the line plan viewer in a frame 500 pixels high, because the viewer takes its height from
 * its parent.
 */
import { Component } from '@angular/core';
import { PdfViewerComponent } from './pdf-viewer.component';

@Component({
  selector: 'app-line-plan-demo',
  imports: [PdfViewerComponent],
  template: `
    <section>
      <h2>Line plan</h2>
      <div class="frame"><app-pdf-viewer /></div>
    </section>
  `,
  styles: `
    .frame {
      height: 500px;
    }
  `,
})
export class LinePlanDemo {}
