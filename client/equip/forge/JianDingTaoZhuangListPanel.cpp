/*
 * Writes the suit offer for one slot into a label, in the rarity colour that the player's rebirths
 * call for.
 */
#include "client/equip/forge/JianDingTaoZhuangListPanel.h"

#include "client/core/forms/AITool.h"
#include "client/equip/forge/Appraisal.h"
#include "client/prelude.h"
#include "client/stage/StageRules.h"

void JianDingTaoZhuangListPanel::Create(int type) {
    nowType = type;
    ShowView();
}

void JianDingTaoZhuangListPanel::ShowView() {
    int rebirths = StageRules::Rebirths();
    // No rebirth gives 5, one to four give 6, five or more give 7.
    int suitQuality = rebirths < 1 ? 5 : rebirths < 5 ? 6 : 7;
    txtTaoZhuangName->TextColor(AITool::GetRareColor(suitQuality));
    txtTaoZhuangName->SetText(Appraisal::SuitOfferText(nowType));
}
