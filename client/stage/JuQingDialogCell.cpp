/*
 * Plays story lines of the form speaker|words, one at a time. CreateDialog picks the side and
 * resets the text, Show brings in the speaker, and typing starts after the slide, or at once if
 * the same speaker goes on. OnFrame types until the text is complete. A touch completes a line
 * that is still being typed; on a complete one it asks for the next by an event.
 */
#include "client/stage/JuQingDialogCell.h"

#include "client/battle/SpineHeroView.h"
#include "client/config/StaticDataPool.h"
#include "client/config/StaticHeroPool.h"
#include "client/config/StaticPiFuPool.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/hero/HeroDefine.h"
#include "client/model/DataPool.h"
#include "client/model/HeroModel.h"
#include "client/model/HeroVo.h"
#include "client/prelude.h"
#include "client/ui/controls/Typewriter.h"

namespace {
struct Voice {
    Color name, words;
    const char* plate;
};
Color Rgb(float red, float green, float blue) { return {red / 255, green / 255, blue / 255, 1}; }
const Voice mainRoleVoice{Rgb(253, 234, 130), Rgb(254, 242, 179), "img_zhujuebg"};
const Voice heroVoice{Rgb(134, 221, 255), Rgb(148, 214, 255), "imgjuesebg"};

/// A speaker wears what the player's own hero of that kind does.
int WornSkin(int templateId) {
    // The first hero whose skin has a row for this kind decides; -1 stands for none.
    for (const Ref<HeroVo>& hero : *Data().heroModel->GetHeroByTemplateId(templateId))
        if (Tables().staticPiFuPool->GetStaticDataVo(hero->pifuId, templateId)) return hero->pifuId;
    return -1;
}
}

void JuQingDialogCell::OnStart() { OnClick(Bind(this, &JuQingDialogCell::BtnClick), btnNext); }

void JuQingDialogCell::CreateDialog(std::string line, int) {
    word.clear();
    wordIndex = playSpeed = 0;
    txtDesc1->SetText("");
    dialog = line;
    // lastHero still names the previous speaker, as Show replaces it later. A new speaker takes
    // the other side.
    if (Speaker() != lastHero) ifLeft = !ifLeft;
    name1->GetNode()->Active(ifLeft);
    name2->GetNode()->Active(!ifLeft);
    Show();
}

int JuQingDialogCell::Speaker() {
    int id = 0;
    Number::TryInt(dialog.substr(0, dialog.find('|')), id);
    return id;
}

void JuQingDialogCell::Show() {
    if (dialog.empty()) return;
    ifEnd = false;
    int speaker = Speaker();
    Ref<StaticHeroVo> hero = Tables().staticHeroPool->GetStaticDataVo(speaker);
    if (hero) ShowSpeaker(hero);
    name1->SetText(hero ? hero->heroName : "");
    name2->SetText(name1->GetText());
    std::vector<std::string> fields = Text::Split(dialog, "|");
    // A line without a bar is spoken whole.
    word = fields.size() > 1 ? fields[1] : dialog;

    ifUpdate = std::exchange(lastHero, speaker) == speaker;
    if (ifUpdate) return FinishSlides();
    tw1->SetOnFinished(Bind(this, &JuQingDialogCell::StartUpdate));
    for (const Ref<TweenPosition>& slide : {tw1, tw2}) {
        slide->ResetToBeginning();
        slide->PlayForward();
    }
}

void JuQingDialogCell::ShowSpeaker(Ref<StaticHeroVo> hero) {
    int id = hero->templeteId;
    groupName1->Active(ifLeft);
    groupName2->Active(!ifLeft);
    // Each side remembers its figure, so a speaker who returns to it is not built again.
    if (std::exchange(ifLeft ? lastId1 : lastId2, id) != id) {
        Ref<Node> place = ifLeft ? tsHero1 : tsHero2;
        Tools::ClearTransFormChild(place);
        Make<SpineHeroView>(place)->Create(id, -1, WornSkin(id));
    }
    const Voice& voice = id == HeroDefine::MainRole ? mainRoleVoice : heroVoice;
    name1->GradientTop(voice.name);
    name2->GradientTop(voice.name);
    txtDesc1->TextColor(voice.words);
    imgNameBg1->SpriteName(voice.plate);
    imgNameBg2->SpriteName(voice.plate);
}

void JuQingDialogCell::FinishSlides() {
    tw1->FinishNow();
    tw2->FinishNow();
}

// A slide may end after a touch has completed the text; ifEnd then keeps the typing from starting
// over.
void JuQingDialogCell::StartUpdate() { ifUpdate = !ifEnd; }

void JuQingDialogCell::OnFrame() {
    if (!ifUpdate || !TypeOn(txtDesc1, word, wordIndex, playSpeed)) return;
    ifEnd = true;
    ifUpdate = false;
}

void JuQingDialogCell::BtnClick(Ref<Node>) {
    ifUpdate = false;
    // ifEnd is set before FinishSlides runs, so StartUpdate finds the line complete. Only a touch
    // on a finished line goes on.
    if (std::exchange(ifEnd, true)) return Events().CallEvent(GameEventTypeDefine::CallNextJuQing, Value());
    txtDesc1->SetText(word);
    FinishSlides();
}
