/*
 * Groups worn pieces by suit and draws one bar for each suit, stacked downwards. Stack collects
 * the first piece and the wear types of a suit and packs both into the list that Create unpacks.
 * ShowView then fills the texts, and the line count from ShowPieces sets where the bonuses stand
 * and how high the bar is. Stack reads that height for the next bar, so Create has to run first.
 */
#include "client/equip/SuitAttributeBar.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticEquipPool.h"
#include "client/config/StaticEquipTaoZhuangPool.h"
#include "client/core/forms/AITool.h"
#include "client/equip/EquipRules.h"
#include "client/model/EquipVo.h"
#include "client/prelude.h"

namespace {
constexpr Color Worn = Color::Bytes(35, 221, 131), Lacking = Color::Bytes(128, 128, 128);
constexpr int LineHeight = 25, BarGap = 22;
constexpr float BarLeft = -125;
}

int SuitAttributeBar::Stack(std::string barTemplate, Ref<Node> area, float top, RefList<EquipVo> worn) {
    struct Suit {
        int id;
        Ref<EquipVo> first;
        Ref<List<int>> wearTypes = NewList();
    };
    std::vector<Suit> suits;
    for (const Ref<EquipVo>& piece : *worn) {
        Ref<StaticEquipVo> row = piece ? piece->GetTemplate() : nullptr;
        if (!row || row->taozhuangId == 0) continue;
        auto suit = std::ranges::find(suits, row->taozhuangId, &Suit::id);
        if (suit == suits.end()) suit = suits.insert(suit, Suit{row->taozhuangId, piece});
        // Added once for each worn piece, so the list's count is what ShowView compares with the
        // number that a bonus asks for.
        suit->wearTypes->Add(row->wareType);
    }

    Tools::ClearTransFormChild(area);
    for (const Suit& suit : suits) {
        Ref<SuitAttributeBar> bar = Make<SuitAttributeBar>(barTemplate, area, {BarLeft, top});
        bar->Create(Pack(suit.first, suit.wearTypes));
        top -= static_cast<float>(bar->widget->Height() + BarGap);
    }
    return static_cast<int>(suits.size());
}

void SuitAttributeBar::Create(Value data) {
    Ref<List<Value>> pair = data.As<List<Value>>();
    equipVo = pair->At(0).As<EquipVo>();
    hadtypes = pair->At(1).As<List<int>>();
    ShowView();
}

void SuitAttributeBar::ShowView() {
    Ref<StaticEquipVo> row = equipVo ? equipVo->GetTemplate() : nullptr;
    Ref<StaticEquipTaoZhuangVo> suit =
        row ? Tables().staticEquipTaoZhuangPool->GetStaticDataVo(row->taozhuangId) : nullptr;
    if (!suit) return;
    txtName->SetText(suit->taozhuangName);
    txtLevel->SetText("Lv." + Number::ToText(row->zhuangdeng));
    RefList<TaozhuangAttributeVo> bonuses = suit->GetAttribute();
    for (int i = 0; i < txtSetAddType->Count(); ++i) {
        txtSetAddType->At(i)->SetText("");
        txtSetAddValue->At(i)->SetText("");
        // Both labels are blanked before this check, so places beyond the suit's last bonus stay
        // empty.
        if (i >= bonuses->Count()) continue;
        Ref<List<std::string>> words = AITool::GetAttributeArr(bonuses->At(i)->_att, equipVo, true);
        if (words->Count() >= 2)
            txtSetAddType->At(i)->SetText(Tr("taozhuang0001", bonuses->At(i)->num, words->At(0), words->At(1)));
        // Only a bonus out of reach is recoloured; with 3 pieces worn, one that asks for 4 turns
        // grey.
        if (!hadtypes || hadtypes->Count() < bonuses->At(i)->num) txtSetAddType->At(i)->TextColor(Lacking);
    }
    int pieceLines = ShowPieces(row->taozhuangId);
    AttributeStay->Position({AttributeStay->Position().x, static_cast<float>(-75 - LineHeight * pieceLines)});
    ceng = 1 + bonuses->Count() + pieceLines;
    // With 2 bonuses and 2 lines of pieces, ceng is 5 and the height 185, so Stack puts the next
    // bar 207 lower.
    widget->Height(LineHeight * ceng + 60);
}

// Needs equipVo to be set; ShowView has returned before this call if it is none.
int SuitAttributeBar::ShowPieces(int suitId) {
    RefList<StaticEquipVo> pieces = Tables().staticEquipPool->GetTaoZhuangData(suitId);
    int shown = std::min(pieces->Count(), EquipRules::IsSecondForm(equipVo->equipTemlateId) ? 4 : txtLineType->Count());
    for (int i = 0; i < txtLineType->Count(); ++i) {
        Ref<Label> line = txtLineType->At(i);
        line->GetNode()->Active(i < shown);
        if (i >= shown) continue;
        std::string place = AITool::GetBodyWareType(pieces->At(i));
        line->SetText(place == "头" ? Tr("beibao0006") : place);
        line->TextColor(hadtypes && hadtypes->Contains(pieces->At(i)->wareType) ? Worn : Lacking);
        // Two columns, filled row by row: piece 3 stands at x 100, y -35.
        line->GetNode()->Position(
            {static_cast<float>(100 * (i % 2)), static_cast<float>(-10 - LineHeight * (i / 2)), -1});
    }
    // Rounds up, so 5 pieces take 3 lines; a suit without pieces still takes one.
    return std::max((shown + 1) / 2, 1);
}
