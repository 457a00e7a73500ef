#pragma once

#include "engine/prelude.h"
#include "engine/reflect/State.h"

/// What the player bought and recharged, and what of its rewards was claimed. Ids are products of the recharge
/// table, also those of gift packs; times are the server's, in milliseconds.
class PayModel : public Object {
public:
    KEY("pays") Ref<List<int>> pays = NewList();  // every purchase, repeats too; their count names the records
    KEY("payIds") EMPTY_IF_ABSENT Ref<List<int>> allPays = NewList();
    KEY("weekPayIds") OPTIONAL Ref<List<int>> weekPays = NewList();
    KEY("g") OPTIONAL Ref<List<int>> monthPays = NewList();
    KEY("d") OPTIONAL Ref<List<int>> dayPays = NewList();
    KEY("e") OPTIONAL Ref<List<int>> xinyuanPays = NewList();
    KEY("f") OPTIONAL Ref<List<int>> chufalibaoPays = NewList();
    KEY("lastQianDao") int lastQianDao = 0;  // 0: not signed in today
    KEY("lastQianDaoDay") int lastQianDaoDay = 0;
    KEY("leijiXiaoFeiReward", Refill) Ref<List<int>> leijiXiaoFeiReward = NewList();
    KEY("jijinReward", Refill) OPTIONAL Ref<List<int>> jijinReward = NewList();
    KEY("rmb") int rmb = 0;  // recharged in all; the VIP level follows from it
    KEY("vipLevel") int vipLevel = 0;
    KEY("zuanshi") int zuanshi = 0;
    KEY("rewardShouChong") bool rewardShouChong = false;
    // The cards by month, by quarter and for life.
    KEY("yuekaEndTime") int64_t yuekaEndTime = 0;
    KEY("yuekaGet") bool yuekaGet = false;
    KEY("jikaEndTime") int64_t jikaEndTime = 0;
    KEY("jikaGet") bool jikaGet = false;
    KEY("zskaEndTime") int64_t zskaEndTime = 0;
    KEY("zskaGet") bool zskaGet = false;
    KEY("isdanchong") bool isdanchong = false;
    KEY("danchongGet") bool danchongGet = false;
    KEY("qiandaoReward") bool qiandaoReward = false;
    KEY("linkLoginTime") int linkLoginTime = 0;  // days in a row
    KEY("linkLoginReward") bool linkLoginReward = false;
    KEY("jijin") bool jijin = false;
    KEY("jijinGet") bool jijinGet = false;
    KEY("vipReward", Refill) OPTIONAL Ref<List<int>> vipReward = NewList();
    KEY("vipBuyReward", Refill) OPTIONAL Ref<List<int>> vipBuyReward = NewList();
    KEY("share") bool share = false;
    KEY("chengzhangjihua") bool chengzhangjihua = false;
    KEY("chengzhangReward", Refill) Ref<List<int>> chengzhangReward = NewList();
    KEY("danChongReward", Refill) Ref<List<int>> danChongReward = NewList();
    KEY("leijiChongReward", Refill) Ref<List<int>> leijiChongReward = NewList();
    // What was spent in the event that counts it.
    KEY("a") OPTIONAL int ljxfRmb = 0;
    KEY("b") FOLLOWS("a") int64_t ljxfStartTime = 0;
    KEY("c") FOLLOWS("a") int64_t ljxfEndTime = 0;
    // The packs of the first recharge and of seven days.
    KEY("h") OPTIONAL bool ifQiRiLiBao = false;
    KEY("i") FOLLOWS("h") int shouChongIndex = 0;
    KEY("j") FOLLOWS("h") int64_t shouChongLingQuTime = 0;
    KEY("k") FOLLOWS("h") int qiRiIndex = 0;
    KEY("l") FOLLOWS("h") int64_t qiRiLingQuTime = 0;

    /// The number of the latest purchase that was paid, which the game server may not have credited yet.
    LIVES_WITH(Player) int latestPaid = 0;

    // Red dots, for scripts.
    bool yueKaTip = false;
    bool activeTip = false;
    bool meiriTip = false;
    bool qiandaoTip = false;
    bool liandengTip = false;
    bool jijinTip = false;
    bool chengzhangTip = false;
    bool danchongTip = false;
    bool leichongTip = false;
    bool firstInit = true;

    /// Message 1054. A purchase that it shows as credited is reported to the publisher.
    void Update(Ref<Json> message);

    bool IsBought(int productId);
    /// How often a product was bought.
    int HadSamePay(int productId);
    int GetHadBuyXinYuanLiBaoMeiRi(int libaoId);
    int GetHadBuyXinYuanLiBaoMeiQi(int libaoId);
    /// Bought today (1), this week (2) or this month (3).
    bool GetHadBuyChaoZhiLiBao(int libaoId, int type);
    bool IfByRiLiBao();
    bool CanRewardShouChong();
    /// The step of the cumulative recharge that the player has reached. Sorts the claimed ones.
    int GetLeiChongDangCi();
    /// Greater numbers first.
    int sortNumber(int first, int second);

    // 10% off, for scripts to switch on.
    bool Shop9Zhe();
    bool EquipStreng9Zhe();
    bool ShiLian9Zhe();

private:
    bool ReportPendingPay(int number);
    static void ReportProduct(int id);
    static void ReportSoon(std::string key, std::string type);
    static void SendReport(Value keyAndType);
};
