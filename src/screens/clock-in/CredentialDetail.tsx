/*
 * Reads the certificates of the user given by the route and reshapes them into the groups that
 * AwardWall draws, one for each entry of the answer's list. Pressing a certificate opens
 * CredentialInfo with its id.
 */
import { rowsOf, textOf } from '@/base/text';
import { mediaApi } from '@/services/endpoints';
import { push } from '@/services/navigation';
import { useRecord } from '@/services/useRecord';
import { AwardWall, type Awards } from './parts/AwardWall';

import type { Id, ScreenProps } from '@/services/routeTypes';

type Credential = { id: Id; img?: string; title?: string; add_time?: string };

type Credentials = {
  user?: Awards['user'];
  count?: Id;
  list?: { time?: string; credentials?: Credential[] }[];
};

const GRID = { columns: 2, width: 247, height: 180, nameLines: 2 } as const;

/**
 * The group's time becomes its heading, and a certificate's title becomes the name under its
 * picture. Both levels of lists are optional in the answer, so both go through rowsOf before they
 * are mapped.
 */
const toAwards = ({ user, count, list }: Credentials): Awards => ({
  user,
  count,
  groups: rowsOf(list).map(({ time, credentials }) => ({
    name: time,
    awards: rowsOf(credentials).map(({ id, img, title, add_time }) => ({
      id,
      img,
      name: title,
      note: `${textOf(add_time)} 获得`,
    })),
  })),
});

// A user's certificates, by the time at which they were received
export default function CredentialDetail({ route }: ScreenProps<'CredentialDetail'>) {
  const { view } = useRecord({
    url: mediaApi.credentials,
    params: { customerId: route.params.user_id },
    read: toAwards,
  });
  return (
    <AwardWall title="证书" unit="张证书" grid={GRID} view={view} onPress={ceId => push('CredentialInfo', { ceId })} />
  );
}
