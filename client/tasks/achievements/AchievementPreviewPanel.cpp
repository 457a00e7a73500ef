/*
 * Shows a title as the player would wear it. OpenFor opens the panel and hands over the title,
 * Create keeps it, and ShowView fills the name plate, the bubble, the bonuses and the texts from
 * it. Without a title ShowView leaves the panel as it is.
 */
#include "client/tasks/achievements/AchievementPreviewPanel.h"

#include "client/config/StaticAchievementPool.h"
#include "client/config/StaticDataPool.h"
#include "client/config/StaticHeroPool.h"
#include "client/config/StaticTitlePool.h"
#include "client/core/resources/ResourceManager.h"
#include "client/model/DataPool.h"
#include "client/model/RoleVo.h"
#include "client/prelude.h"
#include "client/tasks/TaskLook.h"

void AchievementPreviewPanel::OpenFor(Ref<StaticTitleVo> title) {
    if (auto panel = Panels().Open<AchievementPreviewPanel>()) panel->Create(title);
}

void AchievementPreviewPanel::Create(Ref<StaticTitleVo> title) {
    staticVo = title;
    ShowView();
}

void AchievementPreviewPanel::ShowView() {
    if (!staticVo) return;
    ShowNamePlate();
    ShowBubble();
    TaskLook::ShowBonuses(staticVo, attIcons, attValues);
    Ref<StaticAchievementVo> source = Tables().staticAchievementPool->GetStaticDataVoByTitle(staticVo->id);
    // A title that no achievement gives shows a fixed text instead.
    txtGetWay->SetText(source ? source->desc : Tr("dishiwupi0002"));
    txtDesc->SetText(staticVo->desc);
}

void AchievementPreviewPanel::ShowNamePlate() {
    if (Ref<StaticHeroVo> hero = Tables().staticHeroPool->GetStaticDataVo(Data().roleVo->templateId))
        headIcon->SetPicture(ResourceManager::instance->GetHeroIcon(hero->icon));
    TaskLook::ShowTitle(titleIcon, staticVo->icon + "1");
    // Read after ShowTitle, which fits the image to its picture; it decides both the room for the
    // name and where the name starts.
    const int width = titleIcon->Width();
    txtName->SetText(Literal(CutName(Data().roleVo->roleName, width)));
    Ref<Node> name = txtName->GetNode();
    name->Position({titleIcon->GetNode()->Position().x + static_cast<float>(width), name->Position().y, 0});
}

void AchievementPreviewPanel::ShowBubble() {
    chatBar->SpriteName(staticVo->duihuakuangIcon);
    for (const auto& [corner, sprite] : {std::pair{imgBarZX, staticVo->duihuakuangIconZX},
                                         {imgBarYX, staticVo->duihuakuangIconYX},
                                         {imgBarYS, staticVo->duihuakuangIconYS}}) {
        corner->SpriteName(sprite);
        corner->MakePixelPerfect();
    }
}

std::string AchievementPreviewPanel::CutName(std::string name, int titleWidth) {
    constexpr int PlateWidth = 330, IdeographWidth = 24;
    constexpr double NarrowLetter = 0.66;
    std::string shown;
    double ideographs = 0;
    for (char32_t letter : Text::Characters(name)) {
        // A letter outside this range counts as 0.66 of an ideograph, about 16 wide.
        ideographs += letter >= U'一' && letter <= U'鿿' ? 1 : NarrowLetter;
        // The extra 1 keeps room for the dots. Beside a title 210 wide, 120 are left: the fourth
        // ideograph needs 5 * 24 = 120 and fits, the fifth needs 144, so four and the dots are
        // given.
        if (PlateWidth - titleWidth < (ideographs + 1) * IdeographWidth) return shown + "...";
        Text::Append(shown, letter);
    }
    return shown;
}
