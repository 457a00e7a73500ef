/*
 * Fetches a text over HTTP and puts it into the label. A failed request destroys the panel, as a
 * click on the button or the background does.
 */
#include "client/legacy/GameGongGaoPanel.h"

#include "engine/net/HttpRequest.h"
#include "engine/storage/Settings.h"

void GameGongGaoPanel::OnStart() {
    OnClick(Bind(this, &GameGongGaoPanel::Close), btnClose, bgClose);
    // The setting fills in just for an empty address, so one given before the start wins.
    if (ggUrl.empty()) ggUrl = Settings::Text("gameNoticeUrl");
    LoadGongGao();
}

void GameGongGaoPanel::Close(Ref<Node>) { GetNode()->Destroy(); }

Task GameGongGaoPanel::LoadGongGao() {
    Ref<HttpRequest> request = HttpRequest::Get(ggUrl);
    co_await request;
    if (request->DataFailure().empty()) txtMsg->SetText(request->Body());
    else GetNode()->Destroy();
}
