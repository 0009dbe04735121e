import { CertificateStatus } from '@/libs/experts-certificates/enums';
import { answer, createRoutes, refuse, requireHost, signedIn } from '../http/context';
import { filesOf, MEGABYTE, readForm } from '../http/forms';
import { createCertificate, isApproved, type Certificate } from '../world/certificates';
import { personWith } from '../world/person';
import { keepUpload } from './uploads';

const subtitleOf = (certificate: Certificate) => {
  const { status, reviewedOn } = certificate;
  if (isApproved(certificate)) return `Verified on ${reviewedOn}`;
  return status === CertificateStatus.REJECTED ? 'Rejected: we could not read it' : 'Under review';
};

const listed = (certificate: Certificate) => {
  const { id, title, status, file } = certificate;
  return { id, title, subtitle: subtitleOf(certificate), status, file };
};

export const certificates = createRoutes()
  .get('/experts/certificates/', signedIn, (c) => {
    const { limit, ...rules } = c.var.world.certificates;
    const own = requireHost(c.var.me).host.certificates;
    return answer(c, {
      certificates: own.map(listed),
      header: 'Customers see those that are verified',
      subtitle: 'Show what you have learnt, and customers see why to trust you',
      footer: own.length < limit ? 'Have another one?' : `You have all ${limit} that you may have`,
      ...rules,
      can_upload: own.length < limit,
      upload_limit_message: `That was the last one: you may have ${limit} certificates`,
    });
  })
  .post('/experts/certificates/', signedIn, async (c) => {
    const { max_file_size_in_mb: megabytes, allowed_extensions, limit } = c.var.world.certificates;
    const me = requireHost(c.var.me);
    const [file, ...others] = filesOf(await readForm(c), 'file');
    if (!file || others.length > 0) refuse(400, 'Send one file');
    const ending = file.name.split('.').at(-1)!.toLowerCase();
    if (!allowed_extensions.includes(ending)) refuse(400, 'Files of this kind are not accepted');
    if (file.size > megabytes * MEGABYTE) refuse(400, `The file is larger than ${megabytes} MB`);
    if (me.host.certificates.length >= limit) refuse(400, 'You have all the certificates that you may have');

    const certificate = createCertificate(file.name, await keepUpload(c.var.world, file));
    me.host.certificates.push(certificate);
    return answer(c, {
      message: 'Certificate uploaded! We will verify it within two days.',
      certificate: listed(certificate),
    });
  })
  .delete('/experts/certificates/:id/', signedIn, (c) => {
    const { host } = requireHost(c.var.me);
    const found = host.certificates.find(({ id }) => String(id) === c.req.param('id'));
    if (!found) refuse(404, 'There is no such certificate');
    if (isApproved(found)) refuse(400, 'A verified certificate stays');
    host.certificates = host.certificates.filter((certificate) => certificate !== found);
    return answer(c, { message: 'Certificate deleted' });
  })
  .get('/experts/certificates/:hostId/', signedIn, (c) => {
    const host = personWith(c.var.world, Number(c.req.param('hostId')));
    const verified = host?.host?.certificates.filter(isApproved) ?? [];
    if (!host || verified.length === 0) refuse(404, 'This host has no certificates');
    return answer(c, {
      header: { text: 'Certified listener', image: '/pictures/badge.svg' },
      subtitle: `We have checked ${host.name}’s training.`,
      certificates: verified.map(({ title, issuer, link, reviewedOn }) => ({
        logo: '/pictures/institute.svg',
        title,
        subtitle: issuer ?? 'Shown to us by the listener',
        reviewed_at: `Reviewed on ${reviewedOn}`,
        hyperlink: link,
      })),
    });
  });
