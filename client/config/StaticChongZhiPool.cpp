/*
 * Keeps what is sold for money and replaces the table's prices with those of the phone's store.
 * While the table is read, AddRow sorts packs into the daily, weekly and monthly lists and
 * collects store product ids in batches, which AddData then sends as price requests. AddLocalInfo
 * takes the store's prices and matches them to rows by product id, so the table must be filled
 * before it runs.
 */
#include "client/config/StaticChongZhiPool.h"

#include "client/net/MobileMessageTool.h"
#include "client/prelude.h"

void StaticChongZhiVo::AfterRead() {
    localPrice = static_cast<float>(rmb);
    showPriceStr = "￥" + Number::ToText(rmb);
}

void StaticChongZhiPool::AddData(Ref<List<std::string>> lines) {
    if (!lines) return;
    // AddRow puts ids into the batches while the base class reads the lines, so they must exist
    // before that call.
    batches = New<MyDictionary<int, Ref<Json>>>();
    // Batch 0 is there from the start, so one request goes out even when the table has no rows.
    batches->Set(0, Json::MakeArray());
    TablePool::AddData(lines);
    for (auto& products : *batches->value) {
        Ref<Json> asked = products;
        // Overseas Android gets the ids wrapped in an object; the other platforms get the bare
        // array.
        if (GameMain::instance->platId == PlatDefine::Plat_OverSeaAndroid) {
            asked = Json::MakeObject();
            asked->Set("productInfo", products);
        }
        MobileMessageTool::SendMessage(MobileMessageTool::Request_PayInfo, asked->ToText());
    }
}

void StaticChongZhiPool::AddRow(const Cells& cells) {
    TablePool::AddRow(cells);
    Ref<StaticChongZhiVo> row = datapool->Last();
    // The bounds are exclusive: 20001 to 20099 are daily, 20101 to 20199 weekly, 20201 to 20299
    // monthly, and 20100 or 20200 goes into no list.
    if (row->id > 20000 && row->id < 20100) dayLiBao->Add(row);
    else if (row->id > 20100 && row->id < 20200) weekLiBao->Add(row);
    else if (row->id > 20200 && row->id < 20300) monthLiBao->Add(row);

    // The store is asked for the products of ten lines at a time.
    int batch = nowLine / 10;
    if (!batches->Has(batch)) batches->Set(batch, Json::MakeArray());
    bool isAndroid = GameMain::instance->platId == PlatDefine::Plat_OverSeaAndroid;
    const std::string& product = isAndroid ? row->androidId : row->iosId;
    if (!product.empty()) batches->Get(batch)->Add(product);
}

Ref<StaticChongZhiVo> StaticChongZhiPool::GetStaticDataVo(int id) { return First(&StaticChongZhiVo::id, id); }

RefList<StaticChongZhiVo> StaticChongZhiPool::GetStaticDWMVo(int type) {
    return type == 1 ? dayLiBao : type == 2 ? weekLiBao : monthLiBao;
}

void StaticChongZhiPool::AddLocalInfo(std::string param) {
    PlatDefine platform = GameMain::instance->platId;
    Ref<Json> products = Json::Parse(param);
    // For overseas iOS the text is the product array itself; otherwise the array lies one level
    // down.
    if (platform != PlatDefine::Plat_OverSeaIOS) products = products->At("productInfo");
    for (int i = 0; i < products->Count(); ++i) {
        Ref<Json> product = products->At(i);
        std::string id = product->Text("productId");
        Ref<StaticChongZhiVo> row = datapool->Find([&](const Ref<StaticChongZhiVo>& sold) {
            // Without the test for an empty id, a product that names none would match the first
            // row lacking a store id.
            return !id.empty() && (sold->iosId == id || sold->androidId == id);
        });
        if (!row) continue;
        if (platform == PlatDefine::Plat_OverSeaIOS) {
            row->currency = product->Text("currency");
            row->localPrice = static_cast<float>(product->Double("price"));
        } else if (platform == PlatDefine::Plat_OverSeaAndroid) {
            row->currency = product->Text("price_currency_code");
            // The amount comes in millionths of the currency unit, so 990000 becomes 0.99.
            row->localPrice = static_cast<float>(product->Long("price_amount_micros")) / 1000000;
        } else {
            // Other platforms keep the price text made from the table.
            continue;
        }
        row->showPriceStr = Number::ToText(row->localPrice) + row->currency;
    }
}
