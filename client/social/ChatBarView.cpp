/*
 * Fills the head, name line, text and bubble of a message, and turns the layout round for the
 * player's own. ShowView runs the steps in a fixed order, because the bubble is sized from the
 * name width that ShowName returns and from the text that ShowText lays out.
 */
#include "client/social/ChatBarView.h"

#include "client/config/StaticHeroPool.h"
#include "client/core/resources/ResourceManager.h"
#include "client/model/ChatModel.h"
#include "client/model/RoleVo.h"
#include "client/prelude.h"
#include "client/social/ChatDescSorter.h"
#include "client/ui/UITool.h"

namespace {
constexpr int teamChannel = 3;
/// What the bubble has beside its text.
constexpr int bubbleRim = 51;
constexpr Color textColor = Color::Bytes(255, 253, 218);
}

bool ChatBarView::IsOwn(Ref<ChatVo> message) {
    return message->serverId == 0 && message->roleName == Data().roleVo->roleName;
}

void ChatBarView::Create(Ref<ChatVo> message) {
    chatVo = message;
    ShowView();
}

void ChatBarView::ShowView() {
    bool own = IsOwn(chatVo);
    ShowHead();
    float nameWidth = ShowName(own);
    ShowText(own);
    // The wider of the two lines decides: a name of 120 over a text of 300 gives 300 + 51 = 351.
    imgBg->Width(Number::ToInt(std::max(nameWidth, desc->size.x)) + bubbleRim);
}

void ChatBarView::ShowHead() {
    Ref<StaticHeroVo> hero = Tables().staticHeroPool->GetStaticDataVo(chatVo->templateId);
    if (hero) imgHead->SetPicture(ResourceManager::instance->GetHeroIcon(hero->icon));
}

float ChatBarView::ShowName(bool own) {
    std::string name = chatVo->roleName;
    if (chatVo->chanel == teamChannel) name += "[ffeb41]<" + chatVo->teamName + ">[-]";
    txtName->SetText(name);
    RefList<Widget> line = New<List<Ref<Widget>>>(std::initializer_list<Ref<Widget>>{txtName});
    return own ? UITool::SetWidgetRight(titleContainer, line, 0) : UITool::SetWidgetLeft(titleContainer, line, 0);
}

void ChatBarView::ShowText(bool own) {
    // The view can be given another message, so the previous text has to go first.
    Tools::ClearTransFormChild(descContainer);
    desc = Make<ChatDescSorter>(descContainer);
    desc->pivot = own ? Pivot::Right : Pivot::Left;
    desc->color = textColor;
    desc->AddLabels(chatVo);
    desc->Initialize();
}
