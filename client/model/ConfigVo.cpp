/*
 * Translates between the text in which the settings are kept and the values that callers use. A
 * switch setter writes its field first, then tells AudioManager if it concerns music or sound, and
 * last has GameMain save the group that the switch belongs to. ChangeYaoGan and SetTuiJianIndex
 * change only the field and save nothing here.
 */
#include "client/model/ConfigVo.h"

#include "client/prelude.h"
#include "client/ui/audio/AudioManager.h"

namespace {
// Getters compare with this exact text, so anything else, even an empty string or "1", reads as
// off.
const std::string OPEN = "open";
std::string Switch(bool open) { return open ? OPEN : "close"; }
}

bool ConfigVo::YinYue() { return yinyue == OPEN; }
bool ConfigVo::YinXiao() { return yinxiao == OPEN; }
bool ConfigVo::ShowEffect() { return showeffect == OPEN; }
bool ConfigVo::ShowHP() { return showhp == OPEN; }
bool ConfigVo::ShowHpText() { return showHpText == OPEN; }
bool ConfigVo::GetMaiKeFeng() { return maikefeng == OPEN; }
bool ConfigVo::GetYangShengQi() { return yangshengqi == OPEN; }

void ConfigVo::SetYinYue(bool open) {
    yinyue = Switch(open);
    // The call carries no value, so the field is set before it.
    AudioManager::instance->ChangeYinYue();
    GameMain::instance->SaveMusicConfig();
}

void ConfigVo::SetYinXiao(bool open) {
    yinxiao = Switch(open);
    AudioManager::instance->ChangeYinXiao();
    GameMain::instance->SaveMusicConfig();
}

void ConfigVo::SetShowEffect(bool open) {
    showeffect = Switch(open);
    GameMain::instance->SaveEftConfig();
}

void ConfigVo::SetShowHP(bool open) {
    showhp = Switch(open);
    GameMain::instance->SaveEftConfig();
}

void ConfigVo::SetShowHPText(bool open) {
    showHpText = Switch(open);
    GameMain::instance->SaveEftConfig();
}

void ConfigVo::SetMaiKeFeng(bool open) {
    maikefeng = Switch(open);
    GameMain::instance->SaveYuYinConfig();
}

void ConfigVo::SetYangShengQi(bool open) {
    yangshengqi = Switch(open);
    GameMain::instance->SaveYuYinConfig();
}

bool ConfigVo::uiLeft() { return uiLeftRight == "1"; }

bool ConfigVo::IsYaoGan() { return true; }

// Any text but "1" turns into "1", so an empty field becomes "1" and the next call makes it "0".
void ConfigVo::ChangeYaoGan() { useYaogan = useYaogan == "1" ? "0" : "1"; }

int ConfigVo::GetTuiJianIndex() {
    // Gives the result a defined value should TryInt leave it untouched.
    int index = 0;
    Number::TryInt(tuijianIndex, index);
    return index;
}

void ConfigVo::SetTuiJianIndex(int index) { tuijianIndex = Number::ToText(index); }
