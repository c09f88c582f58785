import {createHash, X509Certificate} from 'node:crypto';
import {readFileSync} from 'node:fs';

/** A key and a certificate for a company that stands on this machine. Nobody else trusts them. */
export const certificate = readFileSync('e2e/installation/certificate.pem', 'utf8');

const key = new X509Certificate(certificate).publicKey.export({type: 'spki', format: 'der'});

/** Lets a browser trust the company's certificate. */
export const COMPANY = [
  `--ignore-certificate-errors-spki-list=${createHash('sha256').update(key).digest('base64')}`,
];
