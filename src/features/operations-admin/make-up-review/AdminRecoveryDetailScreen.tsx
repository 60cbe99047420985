/*
 * Shows one make-up request and lets an administrator decide on it. The id comes from the route,
 * Review loads the request, and its status then settles which decisions are offered and whether
 * sessions can be proposed. The proposal from useProposal goes both to the candidate block and to
 * the bar in the footer, so the two work on a single selection.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';

import { recoveryApi, unwrapList } from '@/api-client';
import { t } from '@/i18n';
import { adminRecoveryRequestQuery } from '@/queries/recoveries';
import { BackScreen } from '@/shell/back';
import { useIdParam } from '@/shell/routeParams';
import { routes } from '@/shell/routes';
import { Button, LoadFailedState, Notice } from '@/ui';

import { DecisionButtons } from './DecisionButtons';
import { CandidateBlock, ProposedOptions, StickyProposeBar } from './proposalBlocks';
import { ProtectedFileViewer } from './ProtectedFileViewer';
import { AutomaticCheckCard, DataCard, IdentityCard } from './requestCards';
import { awaitsOptions, checkBrokeDown, decisionsFor } from './reviewRules';
import { useProposal } from './useProposal';

/**
 * Shared by the screen without an id, while loading and once loaded, so the title and the way back
 * stay the same.
 */
const FRAME = { title: t('admin.recoveryDetail.title'), fallback: routes.admin.recoveries };

export function AdminRecoveryDetailScreen() {
  const requestId = useIdParam();
  // The key ties the state below to one request: another id mounts a fresh Review, so an open
  // document is not carried over to it.
  if (requestId !== null) return <Review key={requestId} requestId={requestId} />;

  return (
    <BackScreen {...FRAME}>
      <LoadFailedState />
    </BackScreen>
  );
}

function Review({ requestId }: { requestId: number }) {
  const { data: request } = useQuery(adminRecoveryRequestQuery(requestId));
  const proposal = useProposal(requestId);
  const [showsDocument, setShowsDocument] = useState(false);
  // The hooks above must all run before this return. It tests the data and not a loading flag, so
  // the code below can count on a request, and a refetch does not blank the screen.
  if (!request) return <BackScreen {...FRAME} loading />;

  const check = request.ai_validation_result;
  // Gates both the candidate block and the sticky bar. When a refresh brings options_proposed,
  // both go, even with days still selected.
  const canPropose = awaitsOptions(request.status);

  return (
    <BackScreen
      {...FRAME}
      refreshable
      footer={
        canPropose && proposal.days.ids.length > 0 ? <StickyProposeBar proposal={proposal} /> : null
      }
    >
      <IdentityCard requestId={requestId} request={request} />
      <DataCard request={request} />
      {check ? <AutomaticCheckCard check={check} /> : null}
      {request.has_document ? (
        <Button
          variant="outline"
          full
          icon="file-text"
          onPress={() => setShowsDocument(true)}
          testID="view-document"
        >
          {t('admin.recoveryDetail.viewDocument')}
        </Button>
      ) : null}
      {checkBrokeDown(request) ? (
        <Notice
          tone="warning"
          title={t('admin.recoveryDetail.aiTechnicalErrorTitle')}
          text={t('admin.recoveryDetail.aiTechnicalErrorHint')}
        />
      ) : null}
      <DecisionButtons requestId={requestId} decisions={decisionsFor(request.status)} />
      {canPropose ? <CandidateBlock proposal={proposal} /> : null}
      <ProposedOptions options={unwrapList(request.options)} />
      <ProtectedFileViewer
        apiPath={request.has_document ? recoveryApi.documentUrl(requestId) : null}
        visible={showsDocument}
        onClose={() => setShowsDocument(false)}
      />
    </BackScreen>
  );
}
