/*
 * Writes one suit bonus as text, grey while it is lacking and in the active colour once reached,
 * and plays a glint when asked.
 */
#include "client/equip/wearing/TaoZhuangTip.h"

#include "client/config/StaticEquipPool.h"
#include "client/config/StaticEquipTaoZhuangPool.h"
#include "client/core/forms/AITool.h"
#include "client/prelude.h"

void TaoZhuangTip::Create(Ref<StaticEquipVo>, Ref<TaozhuangAttributeVo> bonus, int type) {
    Ref<List<std::string>> words = AITool::GetAttributeArr(bonus->_att, nullptr, true);
    // The text needs two words from the attribute; with fewer, the label stays as it was.
    if (words->Count() >= 2) txtDesc->SetText(Tr("taozhuang0001", bonus->num, words->At(0), words->At(1)));
    if (type == Lacking) txtDesc->TextColor(colorGrey);
    else if (type == ReachedBefore || type == NewlyReached) txtDesc->TextColor(colorActive);
}

void TaoZhuangTip::ShowEft(Value) { Make("Effects/zhanlishuxing/lvguang", GetNode()); }
