#pragma once

#include "engine/prelude.h"

/// The device's own settings and today's counters. Switches hold "open" or "close" and are saved as soon as they
/// are set. They outlive logouts.
class ConfigVo : public Object {
public:
    // Of the last login.
    std::string loginName;
    std::string loginPassword;  // only for the login under way
    std::string openId;
    int serverId = 0;
    int loginNote = 0;

    std::string lockCamare;
    std::string uiLeftRight = "1";
    std::string useYaogan = "0";
    std::string tuijianIndex = "0";
    std::string yinyue = "open";
    std::string yinxiao = "open";
    std::string showeffect = "open";
    std::string showhp = "open";
    std::string showHpText = "close";
    std::string maikefeng = "open";
    std::string yangshengqi = "open";
    std::string buzhen;  // a formation as text

    // Left today.
    int64_t shuaxinDate = 0;
    int shuaxinTimes = 20;
    int chouquGoldTimes = 3;
    int chouquGoldOneTimes = 3;
    int chouquRmbTimes = 3;
    int chouquRmbOneTimes = 3;
    int lingdiGouMaiTimes = 3;

    bool YinYue();
    bool YinXiao();
    bool ShowEffect();
    bool ShowHP();
    bool ShowHpText();
    bool GetMaiKeFeng();
    bool GetYangShengQi();

    void SetYinYue(bool open);
    void SetYinXiao(bool open);
    void SetShowEffect(bool open);
    void SetShowHP(bool open);
    void SetShowHPText(bool open);
    void SetMaiKeFeng(bool open);
    void SetYangShengQi(bool open);

    bool uiLeft();
    bool IsYaoGan();
    void ChangeYaoGan();
    int GetTuiJianIndex();
    void SetTuiJianIndex(int index);
};
