#pragma once

#include "engine/prelude.h"

/// A learned talent.
class TianFuVo : public Object {
public:
    KEY("a") int skillId = 0;
    KEY("b") int skillLevel = 0;

    READS_KEYS void Update(Ref<Json> message);
};

/// The player's talents and what they are worth. The server works the bonuses out; fields that end in "percent"
/// are whole percentages, the others amounts.
class TianFuModel : public Object {
public:
    KEY("buyTime") int buyTime = 0;
    KEY("hadTianFuDianShu") int hadTianFuDianShu = 0;  // points left
    KEY("totalTianFuDianShu") int totalTianFuDianShu = 0;
    KEY("a") int guajijinbi = 0;
    KEY("b") int jinbishop_price = 0;
    KEY("c") int wujinshop_price = 0;
    KEY("d") int guajiexp = 0;
    KEY("e") int jjcshop_price = 0;
    KEY("f") int jjcbattle_jjb = 0;
    KEY("g") int wjbchanchu_percent = 0;
    KEY("h") int jiandingronglian_percent = 0;
    KEY("i") int tzsuipian_percent = 0;
    KEY("j") int tzshop_tzsuipian_price = 0;
    KEY("k") int tansuo_jinbi_percent = 0;
    KEY("l") int tiqujiban_percent = 0;
    KEY("m") int guajijinbi_percent = 0;
    KEY("n") int shilianchou = 0;
    KEY("o") int upskill_goldprice_percent = 0;
    KEY("tianfus") RefList<TianFuVo> tianfus = NewList();

    /// Message 1077.
    READS_KEYS void Update(Ref<Json> message);
    Ref<TianFuVo> GetTianFuVo(int id);
    bool ContainType(int type);
    bool CanOpenTianFu(int id);
};
