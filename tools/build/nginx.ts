import { namedByContent } from './app-server.ts';
import { securityPolicy } from './security-policy.ts';
import type { Settings } from './settings-of.ts';

/**
 * Configuration for nginx with the same rules as `serveApp`. No `location` may have an `add_header` of its own: nginx would then
 * leave out all others.
 */
export const nginxBlock = (edition: string, settings: Settings): string => `
    root /var/www/${edition}; # with all of dist/${edition}

    add_header Content-Security-Policy "${securityPolicy(settings)}" always;
    set $kept no-cache;
    if ($uri ~ "${namedByContent.source}") { set $kept "max-age=31536000, immutable"; }
    add_header Cache-Control $kept;

    location / { try_files $uri /index.html; }
    location ~ \\.[^/]*$ { try_files $uri =404; }

    gzip on;
    gzip_comp_level 6;
    gzip_types application/javascript text/javascript text/css application/json image/svg+xml;
`;
