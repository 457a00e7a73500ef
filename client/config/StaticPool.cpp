/*
 * Feeds the lines of a table file to `AddRow` one by one, cut into cells; one bad line doesn't
 * stop the rest.
 */
#include "client/config/StaticPool.h"

std::string StaticPool::nowFile;

void StaticPool::AddData(Ref<List<std::string>> lines) {
    if (!lines) return;
    Cells cells;
    std::string plain;
    for (int i = 1; i < lines->Count(); ++i) {
        const std::string& line = lines->At(i);
        // The cheap byte count spares longer lines the character count; two characters of three
        // bytes make 6.
        if (line.size() <= 6 && Text::Length(line) <= 2) continue;
        std::string_view text = line;
        // `text` is only a view, so the cleaned copy must live on in `plain`.
        if (line.find('\r') != std::string::npos) text = plain = Text::Replace(line, "\r", "");
        cells.Cut(text);
        nowLine = i;
        try {
            AddRow(cells);
        } catch (const std::exception& error) {
            Log::Error("table " + nowFile + ", line " + std::to_string(i + 1) + ": " + error.what());
        }
    }
}
