/*
 * Fills a card from equipVo and its table row, then stacks the rows that were switched on. Show
 * first hides all rows; each later step writes its labels and calls ShowLine, which activates a
 * row and appends it to showLines. Stack turns that list into positions and heights, so the order
 * of calls in Show is the order on the screen. What depends on an owner is asked through virtual
 * methods, whose answers here stand for a card without one.
 */
#include "client/equip/EquipCard.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticEquipPool.h"
#include "client/config/StaticEquipTaoZhuangPool.h"
#include "client/core/forms/AITool.h"
#include "client/core/forms/OutOf.h"
#include "client/core/resources/ResourceManager.h"
#include "client/equip/EquipLook.h"
#include "client/equip/EquipRules.h"
#include "client/hero/widgets/HeroStarComponent.h"
#include "client/model/DataPool.h"
#include "client/model/EquipVo.h"
#include "client/model/RoleVo.h"
#include "client/prelude.h"
#include "client/ui/WidgetTool.h"

#include <iterator>

namespace {
// Places in `lines`.
constexpr int FirstAttribute = 0, BelowAttributes = 5, SuitTitle = 6, FirstSuitPiece = 7, SuitName = 15;
// The distances between these numbers match the sizes of the label lists: five attributes fill 0
// to 4, eight suit pieces 7 to 14, five bonuses 16 to 20. A longer list would run into the next
// row's place.
constexpr int FirstBonus = 16, AboveDescriptions = 21, FirstDescription = 22, SecondDescription = 23, Foot = 24;

constexpr int HeadHeight = 162, FrameHeight = 26;
constexpr Color Reached = Color::Bytes(35, 221, 131), Lacking = Color::Bytes(119, 144, 171);

/// By quality, from 1.
constexpr const char* headSprites[] = {"ZBduibi (17)", "ZBduibi (18)", "ZBduibi (20)", "ZBduibi (19)",
                                       "ZBduibi (13)", "ZBduibi (11)", "ZBduibi (14)"};

/// A piece's second form shares the row of its first, which is listed this much earlier.
constexpr int VariantDistance = 4;

// Reads the width of `before`, so that label must have its final text first. With `before` at x 20
// and 80 wide, a gap of 5 puts the label at x 105.
void PlaceBehind(const Ref<Label>& label, const Ref<Label>& before, float gap) {
    label->GetNode()->Position(before->GetNode()->Position() + Vector3(static_cast<float>(before->Width()) + gap, 0));
}

struct Words {
    std::string name, value;
};
/// Empty for a kind of attribute that this client does not know.
Words WordsOf(const Ref<List<std::string>>& pair) {
    return pair->Count() < 2 ? Words{} : Words{pair->At(0), pair->At(1)};
}
}

void EquipCard::OnStart() { Show(); }

bool EquipCard::OwnerHolds(Ref<EquipVo>) { return false; }

bool EquipCard::OwnerHoldsTemplate(int) { return false; }

int EquipCard::SealLevel() { return Data().roleVo->level; }

// Uses the height that Stack left in the container, so it belongs after Show.
void EquipCard::FitInto(Ref<Widget> frame) {
    frame->Height(container->Height());
    GetNode()->Position({0, static_cast<float>(frame->Height()) / 2});
}

void EquipCard::Show() {
    // OnStart calls this with or without a piece. Without one only the icon is cleared; the other
    // widgets keep their state.
    if (!equipVo) return skillIcon->SetPicture(WidgetTool::Blank());
    Ref<StaticEquipVo> row = equipVo->GetTemplate();
    if (!row) return Log::Error("the equipment table has no row " + std::to_string(equipVo->equipTemlateId));
    ShowHead(row);

    // A card may be filled again for another piece. Rows of the previous one must be hidden and
    // forgotten, or Stack would count them too.
    showLines = NewList();
    for (const Ref<Widget>& line : *lines) line->GetNode()->Active(false);
    // A plain card goes by itemShow alone; other cards show question marks only when the piece has
    // no attributes, whatever itemShow says.
    bool unknown = plain ? itemShow : equipVo->attributes->IsEmpty();
    txtKeQiangHua->GetNode()->Active(!unknown);
    if (unknown) ShowUnknownAttributes(row->color);
    else ShowAttributes();
    if (!itemShow) ShowLine(BelowAttributes);
    if (row->taozhuangId != 0) ShowSuit(row->taozhuangId);
    ShowLine(AboveDescriptions);
    ShowDescription(FirstDescription, txtDesc1, row->desc1, 17);
    ShowDescription(SecondDescription, txtDesc, row->desc, 14);
    if (plain || !itemShow) ShowLine(Foot);
    Stack();
}

void EquipCard::ShowHead(Ref<StaticEquipVo> row) {
    heroStar->Create(row->zhuanshen);
    // A sealed piece of grade 20 is marked at level 19 and no longer at 20; grade 0 is never
    // marked.
    txtFengYing->Active(equipVo->fengying && row->zhuangdeng > 0 && SealLevel() < row->zhuangdeng);
    skillIcon->SetPicture(ResourceManager::instance->GetEquipIcon(row->icon));
    txtName->SetText(row->name);
    txtName->GradientTop(AITool::GetHeroNameColor(row->color));
    ifEquip->Active(!chatShow && OwnerHolds(equipVo));
    txtBody->SetText(AITool::GetBodyWareType(row));
    txtLevel->SetText("R." + std::to_string(row->zhuangdeng));
    txtStrengLevel->SetText("+" + std::to_string(equipVo->strengLevel));
    colorBg->GetNode()->Active(true);
    // A quality outside 1 to 7 keeps the previous sprite instead of reading past the table. The
    // size is adjusted afterwards because it depends on the sprite chosen here.
    if (row->color >= 1 && row->color <= std::ssize(headSprites)) colorBg->SpriteName(headSprites[row->color - 1]);
    colorBg->MakePixelPerfect();
}

void EquipCard::ShowAttributes() {
    for (int i = 0; i < std::min(equipVo->attributes->Count(), attTypes->Count()); ++i) {
        Words words = WordsOf(AITool::GetAttributeArr(equipVo->attributes->At(i), equipVo, false));
        // The row of an unknown attribute stays hidden, and the later attributes keep their own
        // places in the lists.
        if (words.name.empty()) continue;
        attTypes->At(i)->SetText(words.name);
        attValues->At(i)->SetText(" +" + words.value);
        PlaceBehind(attValues->At(i), attTypes->At(i), 0);
        ShowLine(FirstAttribute + i);
    }
    // Stands after the loop because its place depends on the width of the first value's new text.
    PlaceBehind(txtKeQiangHua, attValues->First(), plain ? 0 : 5);
}

/// As many as a piece of this quality will have.
void EquipCard::ShowUnknownAttributes(int color) {
    // Quality 1 and 2 give one row, 3 gives two, 5 gives four; the number of labels caps the rest.
    // Below 1 there is no row.
    int count = color < 1 ? 0 : std::max(1, color - 1);
    for (int i = 0; i < std::min(count, attTypes->Count()); ++i) {
        attTypes->At(i)->SetText("？？？");
        // The value label may still hold the text of an earlier piece.
        attValues->At(i)->SetText("");
        ShowLine(FirstAttribute + i);
    }
}

int EquipCard::ShowSuitPieces(int suitId) {
    RefList<StaticEquipVo> pieces = Tables().staticEquipPool->GetTaoZhuangData(suitId);
    int wornCount = 0;
    for (int i = 0; i < std::min(pieces->Count(), txtSetPart->Count()); ++i) {
        Ref<StaticEquipVo> piece = pieces->At(i);
        // On a card that is not plain, entry 4 writes into label 0 when it is a second form, entry
        // 5 into label 1, and so on. Such an entry adds no row, since its first form has already
        // shown the shared one.
        bool variant = !plain && i >= VariantDistance && EquipRules::IsSecondForm(piece->id);
        bool worn = OwnerHoldsTemplate(piece->id);
        Ref<Label> label = txtSetPart->At(variant ? i - VariantDistance : i);
        label->SetText(EquipLook::NameAndSlot(piece));
        // A worn second form turns the shared row to the reached colour. One that is not worn
        // leaves the colour its first form set, so wearing either is enough.
        if (worn || !variant) label->TextColor(worn ? Reached : Lacking);
        if (!variant) ShowLine(FirstSuitPiece + i);
        if (worn) ++wornCount;
    }
    return wornCount;
}

void EquipCard::ShowSuit(int suitId) {
    ShowLine(SuitTitle);
    int wornCount = ShowSuitPieces(suitId);
    Ref<StaticEquipTaoZhuangVo> suit = Tables().staticEquipTaoZhuangPool->GetStaticDataVo(suitId);
    // Leaves only the suit part: the title and the pieces are already listed, and Show goes on to
    // the descriptions and Stack.
    if (!suit) return Log::Error("the suit table has no row " + std::to_string(suitId));
    txtSetNum->SetText(OutOf(wornCount, suit->taozhuangMaxNum));
    txtSetName->SetText(plain ? suit->taozhuangName : suit->taozhuangName + " " + Tr("qiandao0005"));
    ShowLine(SuitName);

    RefList<TaozhuangAttributeVo> bonuses = suit->GetAttribute();
    for (int i = 0; i < std::min(bonuses->Count(), txtSetAddType->Count()); ++i) {
        Ref<TaozhuangAttributeVo> bonus = bonuses->At(i);
        Words words = WordsOf(AITool::GetAttributeArr(bonus->_att, equipVo, true));
        Ref<Label> text = txtSetAddType->At(i), value = txtSetAddValue->At(i);
        text->SetText(Tr("taozhuang0001", bonus->num, words.name, words.value));
        value->SetText("");
        PlaceBehind(value, text, 0);
        // With three pieces worn, a bonus for three has the reached colour and one for four the
        // lacking colour.
        for (const Ref<Label>& label : {text, value}) label->TextColor(wornCount < bonus->num ? Lacking : Reached);
        ShowLine(FirstBonus + i);
    }
}

/// Tables write "0" or "无" where there is nothing to say.
void EquipCard::ShowDescription(int line, Ref<Label> label, std::string text, int padding) {
    label->SetText(text);
    if (Text::Length(text) <= 2) return;
    // The label's height is read after its text is set. A label 40 high with a padding of 17 makes
    // a row of 57; a plain card keeps the row's own height.
    if (!plain) lines->At(line)->Height(label->Height() + padding);
    ShowLine(line);
}

// Call it once per row and Show: a second call would list the row twice, and Stack would add its
// height twice.
void EquipCard::ShowLine(int line) {
    lines->At(line)->GetNode()->Active(true);
    showLines->Add(lines->At(line));
}

// Only y changes; each row keeps its x. Rows of 30 and 50 go to 0 and -30 and total 80, so the
// background becomes 242 high, the container 268, and the inside moves to y 134.
void EquipCard::Stack() {
    int total = 0;
    for (const Ref<Widget>& line : *showLines) {
        line->GetNode()->Position({line->GetNode()->Position().x, static_cast<float>(-total)});
        total += line->Height();
    }
    bg->Height(total + HeadHeight);
    container->Height(bg->Height() + FrameHeight);
    containerInside->Height(container->Height());
    containerInside->GetNode()->Position({0, static_cast<float>(container->Height()) / 2});
}
