#include "client/config/StaticStringPool.h"

std::string StaticStringPool::GetStaticDataVo(std::string id) {
    auto found = datapool.find(id);
    if (found == datapool.end()) return "";
    std::string text = found->second->str;
    if (text.find('\\') == std::string::npos) return text;
    for (auto [written, meant] : {std::pair("\\n", "\n"), {"\\，", ","}, {"\\”", "\""}, {"\\“", "\""}})
        text = Text::Replace(text, written, meant);
    return text;
}

void StaticStringPool::AddRow(const Cells& cells) {
    Ref<StaticStringVo> row = New<StaticStringVo>();
    ReadColumns(row.Get(), cells);
    datapool[row->id] = row;
}
