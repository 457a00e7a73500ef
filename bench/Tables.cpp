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
    Ref<List<Ref<BenchRow>>> datapool = New<List<Ref<BenchRow>>>();

protected:
    void AddRow(const Cells& cells) override {
        Ref<BenchRow> row = New<BenchRow>();
        for (int i = 0; i < 12; ++i) cells.Read(i, row->numbers[i]);
        cells.Read(12, row->name);
        datapool->Add(row);
    }
};
}

void BenchTables(const std::string& folder) {
    std::string text = MakeTable();
    if (!folder.empty())
        for (const std::string& file : Files::List(folder, Files::Depth::OneFolder)) text = Files::Read(folder + "/" + file).value_or(text);
    volatile int64_t sum = 0;
    double scan = Yardstick::Best(20, [&] {
        int64_t total = 0;
        for (const char *at = text.data(), *end = at + text.size(); at < end; ++at) {
            int number = 0;
            auto read = std::from_chars(at, end, number);
            total += number;
            at = read.ptr;
            while (at < end && *at != ',' && *at != '\n') ++at;
        }
        sum = sum + total;
    });
    Ref<StaticDataPool> tables = New<StaticDataPool>();
    Ref<TextAsset> asset = New<TextAsset>();
    asset->text = text;
    double load = Yardstick::Best(20, [&] { New<BenchPool>()->AddData(tables->LoadData(asset)); }, [] { Object::FreeUnused(); });
    Yardstick::Compare("a table of 8,000 rows into row objects", load, "finding and reading every number", scan, 3);
}
