/*
 * Times the loading of tables in two ways. The game's own tables are read one by one for the
 * slowest and for the memory that their rows keep. Then a made table of 8,000 rows goes through
 * the client's loader into row objects, and is compared with a bare loop that only finds and reads
 * the numbers in the same text.
 */
#include "bench/Bench.h"
#include "bench/Yardstick.h"
#include "client/config/StaticDataPool.h"
#include "client/config/StaticPool.h"
#include "engine/assets/Asset.h"
#include "engine/storage/Files.h"

#include <charconv>

namespace {
/// Twelve numbers and a text, like most tables.
std::string MakeTable() {
    std::string text = "header\r\n";
    for (int row = 0; row < 8000; ++row) {
        // Row 1 holds 31 to 42. Every number ends in a comma, so the name that follows is field
        // 12, the one that AddRow reads last.
        for (int column = 0; column < 12; ++column) text += std::to_string(row * 31 % 9973 + column) + ",";
        text += "name" + std::to_string(row) + "\r\n";
    }
    return text;
}

class BenchRow : public Object {
public:
    int numbers[12] = {};
    std::string name;
};

/// The road of every table: lines, cells, fields of row objects.
class BenchPool : public StaticPool {
public:
    RefList<BenchRow> datapool = NewList();

protected:
    void AddRow(const Cells& cells) override {
        Ref<BenchRow> row = New<BenchRow>();
        for (int i = 0; i < 12; ++i) cells.Read(i, row->numbers[i]);
        cells.Read(12, row->name);
        datapool->Add(row);
    }
};

/// All tables as the loading screen reads them, one in a frame.
void TablesOfTheGame(const std::string& folder) {
    Ref<StaticDataPool> tables = StaticDataPool::instance;
    Ref<List<std::string>> files = NewList();
    RefList<Object> pools = NewList();
    tables->CreateData(files, pools);
    // Clears leftovers before the heap is first weighed. The empty pools already exist then, so
    // they don't count as rows.
    Object::FreeUnused();
    double bytes = 0, slowest = 0, before = Bench::HeapBytes();
    for (int i = 0; i < files->Count(); ++i) {
        Ref<TextAsset> file = New<TextAsset>();
        file->name = files->At(i);
        file->text = Files::Read(folder + files->At(i) + ".txt").value_or("");
        bytes += static_cast<double>(file->text.size());
        slowest = std::max(slowest, Yardstick::Best(1, [&] { tables->LoadedAsset(file, Value(pools->At(i))); }));
        // The text has to go before the heap is weighed again, or it would count as memory of the
        // rows; the pools keep those alive.
        file = nullptr;
        Object::FreeUnused();
    }
    Yardstick::Tell("the slowest table of the game", slowest / 1000, "ms", 16);
    Yardstick::Tell("memory of all rows, in sizes of their files", (Bench::HeapBytes() - before) / bytes, "x", 5);
}
}

void BenchTables(const std::string& folder) {
    Bench bench(Bench::With::Client);
    TablesOfTheGame(folder);
    std::string text = MakeTable();
    // Being volatile, it keeps the compiler from dropping a loop whose result nobody reads.
    volatile int64_t sum = 0;
    double scan = Yardstick::Best(100, [&] {
        int64_t total = 0;
        // Where no number starts, as at "header" or a name, from_chars leaves the 0 and doesn't
        // advance. The inner loop then runs to the next comma or line end, and the ++at steps over
        // it.
        for (const char *at = text.data(), *end = at + text.size(); at < end; ++at) {
            int number = 0;
            auto read = std::from_chars(at, end, number);
            total += number;
            at = read.ptr;
            while (at < end && *at != ',' && *at != '\n') ++at;
        }
        sum = sum + total;
    });
    Ref<StaticDataPool> tables = StaticDataPool::instance;
    Ref<TextAsset> asset = New<TextAsset>();
    asset->text = text;
    // Each run fills a new pool, and splitting the text into cells counts too. The pools of
    // earlier runs are freed apart from the job.
    double load = Yardstick::Best(
        100, [&] { New<BenchPool>()->AddData(tables->LoadData(asset)); }, [] { Object::FreeUnused(); });
    Yardstick::Compare("a table of 8,000 rows into row objects", load, "finding and reading every number", scan, 5);
}
