#pragma once

#include "client/config/StaticPool.h"

/// Something sold for money. Until the store tells its own price, the table's is shown.
class StaticChongZhiVo : public Object {
public:
    StaticChongZhiVo() = default;
    /// Stands for the free pack at the head of a pack list.
    explicit StaticChongZhiVo(int listType) : id(listType) {}

    COLUMN(0) int id = 0;  // 1 to 3: the month, quarter and lifetime cards
    COLUMN(1) int rmb = 0;
    COLUMN(2) int zuanshi = 0;
    COLUMN(3) int zensong = 0;
    COLUMN(4) std::string desc;
    COLUMN(5) std::string icon;
    COLUMN(6) int doubleTime = 0;
    COLUMN(7) int xuejing = 0;
    COLUMN(8) OPTIONAL std::string extraReward;
    COLUMN(9) OPTIONAL int type = 0;  // the kind of money, for the publisher
    // What the stores call it.
    COLUMN(10) OPTIONAL std::string iosId;
    COLUMN(11) OPTIONAL std::string androidId;

    std::string currency = "CNY";
    float localPrice = 0;
    std::string showPriceStr = "￥0";

    void AfterRead();
};

/// Everything sold for money. When the table is read, the phone's store is asked for its prices.
class StaticChongZhiPool : public TablePool<StaticChongZhiVo> {
public:
    RefList<StaticChongZhiVo> dayLiBao = NewList();
    RefList<StaticChongZhiVo> weekLiBao = NewList();
    RefList<StaticChongZhiVo> monthLiBao = NewList();

    void AddData(Ref<List<std::string>> lines) override;
    Ref<StaticChongZhiVo> GetStaticDataVo(int id);
    /// The pool's own list of the daily (1), the weekly (2) or else the monthly packs.
    RefList<StaticChongZhiVo> GetStaticDWMVo(int type);
    /// Takes the store's prices.
    void AddLocalInfo(std::string param);

protected:
    NOT_FOR_SCRIPTS void AddRow(const Cells& cells) override;

private:
    Ref<MyDictionary<int, Ref<Json>>> batches;  // product ids to ask the store for
};
