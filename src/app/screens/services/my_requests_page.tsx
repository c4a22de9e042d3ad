/*
 * Shows a family its requests in two sections, service enrolments and documents, under a callout
 * when the school waits for an answer. Online loads both lists through readRequests and hands them
 * to the drawing function with a reload. Enrolments open a detail page when touched, whereas
 * document requests are rows without an action.
 */
import Apps from '@mui/icons-material/Apps';
import Description from '@mui/icons-material/DescriptionOutlined';
import { styled } from '@mui/material/styles';
import type { ServerVerbs } from '../../../core/server/api';
import { documentRequests } from '../../../core/server/endpoints/child_services';
import { myServiceRequests } from '../../../core/server/endpoints/services';
import { Online } from '../../exchange/load_frame';
import { optional } from '../../exchange/optional_read';
import { together } from '../../exchange/together';
import { readAfter } from '../../exchange/use_page_load';
import { ds } from '../../format/texts';
import { Panel } from '../../kit/cards';
import { PageIntro, Section } from '../../kit/headings';
import { Scroll } from '../../kit/layout';
import { Callout, Nothing } from '../../kit/notices';
import { PageFrame } from '../../kit/page_frame';
import { useNavigator } from '../../navigation/navigator';
import { ParentTabs } from '../../shared/parent_space/parent_tabs';
import type { AppState } from '../../state/app_state';
import { DocumentRequestRow, ServiceRequestRow } from './request_rows';
import { AWAITED } from './request_status';
import { ServiceRequestDetailPage } from './service_request_detail_page';

const readRequests = async (api: ServerVerbs) => {
  // Both requests are started before either is awaited. Only the documents are optional: the page
  // is about the enrolments first, and a failed read of those is not caught here.
  const [services, documents] = await together(myServiceRequests(api), optional(documentRequests(api)));
  // A failed read of the documents gives an empty list, and the page then leaves out their
  // section, just as when none was asked for.
  return { services, documents: documents.answer ?? [] };
};

/** What a family has asked of the school, and where it stands. */
export function MyRequestsPage({ app }: { app: AppState }) {
  // Taken here, outside the drawing function below, because hooks must be called at the top level
  // of a component.
  const navigator = useNavigator();
  return (
    <PageFrame title="Mes demandes" foot={<ParentTabs selected={4} />}>
      <Online app={app} title="Mes demandes" load={readRequests}>
        {({ services, documents }, reload) => {
          // Counts the enrolments alone, since document requests can't be answered from this page.
          // At 0 the callout is left out.
          const awaited = services.filter(({ status }) => status === AWAITED).length;
          // Passes what push returns to readAfter along with reload, because a reply given on the
          // detail page can change the status shown here and the count above.
          const open = (requestId: string) =>
            readAfter(navigator.push(<ServiceRequestDetailPage app={app} requestId={requestId} />), reload);
          // The two sections treat emptiness differently. Without enrolments the section stays and
          // tells where to make a request, while the one for documents appears only when there is
          // something in it.
          return (
            <Scroll padding="16px">
              <PageIntro
                title="Mes demandes"
                text="Suivez vos demandes : inscriptions aux services et documents. Touchez une demande pour voir son historique."
              />
              {awaited > 0 && (
                <Callout kind="surveiller" title="L’établissement attend une réponse">
                  {`${awaited} demande(s) attendent votre réponse : touchez-la pour répondre.`}
                </Callout>
              )}
              <Part>
                <Section icon={Apps} title="Inscriptions aux services" />
                {services.length === 0 && (
                  <Panel>
                    <Nothing>
                      Aucune demande pour le moment. Faites-la depuis « Services de mon enfant ».
                    </Nothing>
                  </Panel>
                )}
                {services.map((request) => (
                  <ServiceRequestRow
                    key={ds(request.id)}
                    request={request}
                    onTap={() => void open(ds(request.id))}
                  />
                ))}
              </Part>
              {documents.length > 0 && (
                <Part>
                  <Section icon={Description} title="Demandes de documents" />
                  {documents.map((request) => (
                    <DocumentRequestRow key={ds(request.id)} request={request} />
                  ))}
                </Part>
              )}
            </Scroll>
          );
        }}
      </Online>
    </PageFrame>
  );
}

/**
 * Sets each section apart from what stands above it, be it the intro, the callout or the other
 * section.
 */
const Part = styled('section')({ marginTop: 20 });
