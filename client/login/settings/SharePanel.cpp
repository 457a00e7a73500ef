/*
 * Shares the game's link through the SDK and reports how it went. A touch starts the share, and
 * the result comes back later as a ShareSuccess or ShareFail event, for which OnStart registers
 * the handlers. Success closes the panel; failure leaves it open for another try.
 */
#include "client/login/settings/SharePanel.h"

#include "client/core/constants/GameEventTypeDefine.h"
#include "client/model/DataPool.h"
#include "client/model/PayModel.h"
#include "client/net/HarnothSDKManager.h"
#include "client/net/ShopPackets.h"
#include "client/prelude.h"
#include "engine/storage/Settings.h"

void SharePanel::OnStart() {
    OnClick(Bind(this, &SharePanel::BtnClick), btnFaceBook, btnGooglePlay);
    listening.Add(GameEventTypeDefine::ShareSuccess, Bind(this, &SharePanel::ShareSuccess));
    listening.Add(GameEventTypeDefine::ShareFail, Bind(this, &SharePanel::ShareFail));
    shareMsg = Settings::Text("sharePageUrl");
}

void SharePanel::Create(std::string) {}

void SharePanel::BtnClick(Ref<Node> clicked) {
    if (clicked != btnFaceBook) return;
    // Without the SDK no event would come back, so the failure handler is called directly to give
    // the player an answer.
    if (!HarnothSDKManager::GetInstance()->Enable) return ShareFail({});
    // Overseas Android gets words for channel and kind, other platforms get number codes.
    bool android = GameMain::instance->platId == PlatDefine::Plat_OverSeaAndroid;
    HarnothSDKManager::GetInstance()->Share(
        android ? "facebook" : "2", android ? "link" : "1",
        "Wendral Riru is an idle RPG with autofight and storytelling. ",
        "Your squad will combat in the frontline nonstop and earn endless treasure for you, in the "
        "background of an epic multi-ethnic universe. Step into this fanciful world, glory and wealth "
        "await here.",
        shareMsg);
}

void SharePanel::ShareSuccess(Value) {
    Tip(Tr("dishiwupi0205"));
    // Once the share is on record, sharing again sends no further packet.
    if (!Data().payModel->share) {
        Send<ShouChongPacket>(ShouChongPacket::SHARE);
    }
    Panels().Destroy(intPanelId);
}

void SharePanel::ShareFail(Value) { Tip(Tr("dishiwupi0206")); }
