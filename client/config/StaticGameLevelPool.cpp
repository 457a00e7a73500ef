/*
 * Groups the rows of the stage table by stage and picks among them by the player's rebirth count,
 * once for the boss and once for the idle encounters. Rows enter from the file through AddRow or
 * from the server through UpdateStaticGameLevelVo. Within a stage, `danci` and `zhuanshen`
 * together identify a row.
 */
#include "client/config/StaticGameLevelPool.h"

#include "client/model/DataPool.h"
#include "client/model/ZhuanShenModel.h"
#include "client/prelude.h"

namespace {
constexpr int Boss = 4;  // of `danci`
}

void StaticGameLevelVo::AfterRead() {
    // "1|0|50#14|0|20" sets dropGold to "50" and dropExp to "20"; other types are passed over.
    Cell::ForPieces(guajiDrop, '#', [&](std::string_view entry) {
        std::string_view type = Cell::PieceOf(entry, 0);
        if (type == "1") dropGold = Cell::PieceOf(entry, 2);
        else if (type == "14") dropExp = Cell::PieceOf(entry, 2);
    });
}

Ref<StaticGameLevelVo> StaticGameLevelPool::GetStaticDataVo(int id) {
    RefList<StaticGameLevelVo> rows = RowsOf(id);
    if (!rows) {
        rows = RowsOf(1);
        // For a stage that is not in the table, the first row of stage 1 is returned without a
        // look at `danci` or the rebirth count.
        return rows ? rows->First() : nullptr;
    }
    int rebirths = Data().zhuanShenModel->zhuanshen;
    Ref<StaticGameLevelVo> match, base;
    for (auto& row : *rows) {
        if (row->danci != Boss) continue;
        if (row->zhuanshen == rebirths) match = row;
        if (row->zhuanshen == 0) base = row;
    }
    // With rebirth count 2 and boss rows for 0 and 1, the row for 0 is the answer.
    return match ? match : base;
}

RefList<StaticGameLevelVo> StaticGameLevelPool::GetStaticDataVoRate(int id) {
    RefList<StaticGameLevelVo> found = NewList(), rows = RowsOf(id);
    if (!rows) rows = RowsOf(1);
    if (!rows) return found;
    int rebirths = Data().zhuanShenModel->zhuanshen;
    for (auto& row : *rows)
        if (row->zhuanshen == rebirths) found->Add(row);
    // The boss is no idle encounter, unless the stage has nothing else.
    for (int i = found->Count() - 1; i >= 0 && found->Count() > 1; --i)
        if (found->At(i)->danci == Boss) found->RemoveAt(i);
    // There is no fallback to rebirth count 0 here: if no row has the player's count, the stage's
    // first row is used.
    if (found->IsEmpty()) found->Add(rows->First());
    return found;
}

std::string StaticGameLevelPool::GetLevelName(int chapterId) { return "第" + Number::ToText(chapterId) + "章"; }

void StaticGameLevelPool::UpdateStaticGameLevelVo(Ref<StaticGameLevelVo> newVo) {
    RefList<StaticGameLevelVo> rows = RowsOf(newVo->id);
    if (!rows) {
        rows = New<List<Ref<StaticGameLevelVo>>>();
        datapool->Set(newVo->id, rows);
    }
    int old = IndexOfSame(rows, newVo);
    if (old >= 0) {
        // The story has to be copied before the old row leaves the list. A row without a
        // predecessor keeps its own.
        newVo->juqing = rows->At(old)->juqing;
        rows->RemoveAt(old);
    }
    rows->Add(newVo);
}

void StaticGameLevelPool::AddRow(const Cells& cells) {
    Ref<StaticGameLevelVo> row = ReadRow<StaticGameLevelVo>(cells);
    RefList<StaticGameLevelVo> rows = RowsOf(row->id);
    if (!rows) {
        rows = New<List<Ref<StaticGameLevelVo>>>();
        // RowsOf uses a place in `key` to read `value`, so both lists must grow together.
        datapool->key->Add(row->id);
        datapool->value->Add(rows);
    }
    // The first of two equal rows in the file wins, whereas a row from the server replaces the old
    // one.
    if (IndexOfSame(rows, row) < 0) rows->Add(row);
}

RefList<StaticGameLevelVo> StaticGameLevelPool::RowsOf(int id) {
    int place = stages.IndexOf(datapool->key, id);
    return place >= 0 ? datapool->value->At(place) : nullptr;
}

int StaticGameLevelPool::IndexOfSame(RefList<StaticGameLevelVo> rows, Ref<StaticGameLevelVo> vo) {
    for (int i = 0; i < rows->Count(); ++i)
        if (rows->At(i)->danci == vo->danci && rows->At(i)->zhuanshen == vo->zhuanshen) return i;
    return -1;
}
