// Reads the headers once and writes what would otherwise be repeated by hand.
//
//   reflect tables ROOT CHUNKS TABLES METHODS NAMES [compiler arguments]
//     CHUNKS lists the files to write, one a line, each followed by the headers whose tables it holds.
//     METHODS and NAMES are written for the next step.
//   reflect weave ROOT METHODS NAMES SOURCES WOVEN
//     SOURCES lists the client's sources, seen from ROOT.
//   reflect split FILE FOLDER
//     writes the sources that TABLES and WOVEN hold. The steps that may refuse something have few outputs, since
//     ninja lists all outputs of a step that failed.
//
// Files whose text did not change are not touched, so the build does not compile them again.

#include "tools/reflect/HeaderReader.h"
#include "tools/reflect/ScriptRules.h"
#include "tools/reflect/TableWriter.h"
#include "tools/reflect/Weaver.h"

#include <cstdio>
#include <filesystem>
#include <fstream>
#include <sstream>

namespace {
std::string ReadFile(const std::string& path) {
    std::ifstream file(path, std::ios::binary);
    if (!file) {
        std::fprintf(stderr, "cannot read %s\n", path.c_str());
        std::exit(1);
    }
    return {std::istreambuf_iterator<char>(file), {}};
}

/// Writes all or nothing: the build would take half a file for a whole one.
void WriteIfChanged(const std::string& path, const std::string& text) {
    if (std::filesystem::exists(path) && ReadFile(path) == text) return;
    std::filesystem::create_directories(std::filesystem::path(path).parent_path());
    const std::string draft = path + ".draft";
    if (!(std::ofstream(draft, std::ios::binary) << text).flush()) {
        std::fprintf(stderr, "cannot write %s\n", path.c_str());
        std::filesystem::remove(draft);
        std::exit(1);
    }
    std::filesystem::rename(draft, path);
}

std::vector<std::vector<std::string>> ReadRows(const std::string& path) {
    std::vector<std::vector<std::string>> rows;
    std::istringstream lines(ReadFile(path));
    for (std::string line; std::getline(lines, line);) {
        std::istringstream words(line);
        std::vector<std::string> row;
        for (std::string word; words >> word;) row.push_back(word);
        if (!row.empty()) rows.push_back(row);
    }
    return rows;
}

/// A source on its way to `Split`.
std::string Packed(const std::string& name, const std::string& text) {
    return name + " " + std::to_string(text.size()) + "\n" + text;
}

void Split(const std::string& packed, const std::string& folder) {
    std::istringstream in(packed);
    size_t size;
    for (std::string name, text; in >> name >> size;) {
        text.resize(size);
        in.ignore();
        in.read(text.data(), static_cast<std::streamsize>(size));
        WriteIfChanged(folder + "/" + name, text);
    }
}

/// Prints them; true when there are any.
bool Report(const std::vector<std::string>& errors) {
    for (const std::string& error : errors) std::fprintf(stderr, "%s\n", error.c_str());
    return !errors.empty();
}
}

int main(int count, char** arguments) {
    std::vector<std::string> given(arguments + 1, arguments + count);
    if (given.size() >= 6 && given[0] == "tables") {
        auto chunks = ReadRows(given[2]);
        std::vector<std::string> headers;
        for (const auto& chunk : chunks) headers.insert(headers.end(), chunk.begin() + 1, chunk.end());
        HeaderModel model = ReadHeaders(given[1], headers, {given.begin() + 6, given.end()});
        if (Report(FindUnhookable(model))) return 1;
        KindHomes homes = FindKindHomes(model);
        std::string tables;
        for (const auto& chunk : chunks)
            tables += Packed(chunk[0], WriteTables(model, homes, {chunk.begin() + 1, chunk.end()}));
        WriteIfChanged(given[3], tables);
        WriteIfChanged(given[4], WriteMethods(model));
        WriteIfChanged(given[5], WriteNames(model));
        return 0;
    }
    if (given.size() == 6 && given[0] == "weave") {
        WovenMethods methods = ReadMethods(ReadFile(given[2]));
        const Registries registries = ReadNames(ReadFile(given[3]));
        std::string woven;
        for (const auto& row : ReadRows(given[4]))
            woven += Packed(row[0], Weave(Narrow(ReadFile(given[1] + row[0]), registries), row[0], methods));
        if (Report(FindUnwoven(methods))) return 1;
        WriteIfChanged(given[5], woven);
        return 0;
    }
    if (given.size() == 3 && given[0] == "split") {
        Split(ReadFile(given[1]), given[2]);
        return 0;
    }
    std::fputs(
        "reflect tables ROOT CHUNKS TABLES METHODS NAMES [arguments] | weave ROOT METHODS NAMES SOURCES WOVEN | "
        "split FILE FOLDER\n",
        stderr);
    return 2;
}
