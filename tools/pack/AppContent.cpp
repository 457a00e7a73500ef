#include "tools/pack/AppContent.h"

#include "client/core/resources/PathHelper.h"
#include "engine/assets/TemplateText.h"
#include "engine/base/Digest.h"
#include "engine/base/Json.h"
#include "engine/base/Text.h"
#include "engine/storage/Files.h"
#include "tools/pack/Artist.h"
#include "tools/pack/AtlasSheet.h"
#include "tools/pack/PackageSet.h"
#include "tools/pack/TemplateNames.h"

#include <algorithm>
#include <atomic>
#include <filesystem>
#include <fstream>
#include <iostream>
#include <memory>
#include <mutex>
#include <thread>

namespace {
/// Lists what is there and what it was made from.
constexpr const char* Memory = ".packed";

std::string State(const std::filesystem::path& file) {
    return std::to_string(std::filesystem::file_size(file)) + "@" +
           std::to_string(std::filesystem::last_write_time(file).time_since_epoch().count());
}

/// The look, with the name of the picture that cannot be drawn.
Art Draw(const std::string& name, const Recipe& recipe) {
    try {
        return Artist::Draw(recipe);
    } catch (const std::exception& error) {
        throw std::runtime_error("\"" + name + "\": " + error.what());
    }
}

/// Files that look alike share one drawing, whichever thread comes first.
std::function<std::string()> Once(std::function<std::string()> make) {
    struct Result {
        std::once_flag made;
        std::string bytes;
    };
    return [make = std::move(make), result = std::make_shared<Result>()] {
        std::call_once(result->made, [&] { result->bytes = make(); });
        return result->bytes;
    };
}

bool IsArt(const std::string& file) { return file.starts_with("art/"); }
/// What the update server gives out later.
bool IsPatch(const std::string& file) { return file.starts_with("patch/"); }
bool IsSoundList(const std::string& file) { return file.starts_with("music/") && file.ends_with(".sounds"); }
bool IsTemplate(const std::string& file) { return file.ends_with(".ui") && !file.starts_with("blocks/"); }
}

void AppContent::Broken(const std::string& what) {
    std::cerr << "error: " << what << std::endl;
    sound_ = false;
}

bool AppContent::Pack() {
    for (const std::string& line : Text::Lines(Files::Read(out_ + "/" + Memory).value_or("")))
        if (size_t tab = line.find('\t'); tab != std::string::npos) before_[line.substr(tab + 1)] = line.substr(0, tab);
    AddSettings();
    AddPackages();
    Copy();
    ReadNames();
    DrawAll();
    PlayAll();
    WriteChanged();
    return sound_;
}

void AppContent::AddSettings() {
    if (scriptKey_.empty()) return;
    try {
        Ref<Json> settings = Json::Parse(Files::Read(content_ + "/settings.json").value_or(""));
        settings->Set("scriptKey", scriptKey_);
        std::string text = settings->ToText();
        Remember("settings.json", Digest::Md5Hex(text), [text] { return text; });
    } catch (const std::exception& error) {
        Broken(std::string("settings.json: ") + error.what());
    }
}

/// All files of the app lie in it as they are, so its own set of packages is empty until the first update.
void AppContent::AddPackages() {
    std::string folder = PathHelper::PACKAGED_ABPATH, list;
    for (const auto& [name, bytes] : PackageSet("").Write()) {
        list += name + "\n";
        Remember(folder + "/" + name, Digest::Md5Hex(bytes), [bytes = bytes] { return bytes; });
    }
    Remember(folder + "/" + PathHelper::FILELISTNAME, Digest::Md5Hex(list), [list] { return list; });
}

void AppContent::Copy() {
    for (const std::string& file : Files::List(content_, Files::Depth::WholeTree)) {
        std::string from = content_ + "/" + file;
        if (!IsArt(file) && !IsPatch(file) && !IsSoundList(file))
            Remember(file, State(from), [from] { return Files::Read(from).value_or(""); });
    }
}

void AppContent::ReadNames() {
    auto rows = [this](const std::string& table) {
        std::vector<std::vector<std::string>> cells;
        auto text = Files::Read(content_ + "/Config/" + table + ".txt");
        if (!text) throw std::invalid_argument("there is no table " + table);
        for (const std::string& line : Text::Lines(*text)) cells.push_back(Text::Split(line, ","));
        if (!cells.empty()) cells.erase(cells.begin());  // the titles
        return cells;
    };
    TemplateNames names(content_ + "/blocks");
    for (const std::string& file : Files::List(content_, Files::Depth::WholeTree)) {
        if (IsPatch(file) || (!IsTemplate(file) && !file.ends_with(".art") && !IsSoundList(file))) continue;
        try {
            std::string text = Files::Read(content_ + "/" + file).value_or("");
            if (IsArt(file)) art_.Read(text, file, rows);
            else if (IsSoundList(file)) music_.Read(text, file);
            else names.Read(text, file);
        } catch (const std::exception& error) {
            Broken(dynamic_cast<const TemplateError*>(&error) ? error.what() : file + ": " + error.what());
        }
    }

    // What no list describes gets a look by its name.
    auto add = [this](const std::string& group, ArtList::Holder holder, const std::string& name) {
        ArtList::Group& target = art_.groups[group];
        if (target.pictures.empty()) target.holder = holder;
        if (!target.pictures.contains(name)) target.pictures[name] = Artist::Guess(group + "/" + name);
    };
    for (const auto& [atlas, sprites] : names.sprites)
        for (const std::string& sprite : sprites) add(atlas, ArtList::Holder::Atlas, sprite);
    for (const std::string& picture : names.pictures)
        if (size_t slash = picture.rfind('/'); slash != std::string::npos)
            add(picture.substr(0, slash), ArtList::Holder::Folder, picture.substr(slash + 1));
}

void AppContent::DrawAll() {
    // The build names the state of the sources that draw: other ones may draw in another way.
    const std::string painter = PAINTER + Digest::Md5Hex(art_.things);
    std::map<std::string, std::function<std::string()>> drawn;
    for (const auto& [path, group] : art_.groups) {
        if (group.holder == ArtList::Holder::Folder) {
            for (const auto& [name, recipe] : group.pictures) {
                std::string written = recipe.Written();
                auto& draw = drawn[written];
                if (!draw) draw = Once([name = name, recipe = recipe] { return Draw(name, recipe).drawing.Png(); });
                Remember(path + "/" + name + ".png", Digest::Md5Hex(painter + written), draw);
            }
            continue;
        }
        std::map<std::string, std::pair<Recipe, std::vector<std::string>>> looks;  // names that look alike
        std::string all = painter;
        for (const auto& [name, recipe] : group.pictures) {
            std::string written = recipe.Written();
            looks[written].first = recipe;
            looks[written].second.push_back(name);
            all += "\n\n" + name + "\n" + written;
        }
        Remember(path + (group.holder == ArtList::Holder::Font ? ".font" : ".atlas"), Digest::Md5Hex(all), [looks] {
            AtlasSheet sheet;
            for (const auto& [written, look] : looks) sheet.Add(look.second, Draw(look.second[0], look.first));
            return sheet.Write();
        });
    }
}

void AppContent::PlayAll() {
    for (const auto& [name, tune] : music_.tunes)
        Remember("music/" + name + ".ogg", Digest::Md5Hex(PAINTER + tune.Written()),
                 [&tune = tune] { return tune.Ogg(); });
    for (const auto& [name, sounds] : music_.scenes)
        Remember("music/" + name + ".txt", Digest::Md5Hex(sounds), [&sounds = sounds] { return sounds; });
}

void AppContent::Remember(const std::string& file, const std::string& state, std::function<std::string()> make) {
    // A file of the content stands above a drawn one.
    if (!now_.try_emplace(file, state).second) return;
    auto known = before_.find(file);
    if (known == before_.end() || known->second != state || !Files::Exists(out_ + "/" + file))
        jobs_.push_back({file, std::move(make)});
}

void AppContent::WriteChanged() {
    std::atomic<size_t> next = 0;
    std::mutex telling;
    auto work = [&] {
        for (size_t i; (i = next++) < jobs_.size();) {
            const Job& job = jobs_[i];
            try {
                std::string bytes = job.make();
                std::filesystem::path path = out_ + "/" + job.file;
                std::filesystem::create_directories(path.parent_path());
                std::ofstream file(path, std::ios::binary);
                if (!file.write(bytes.data(), static_cast<std::streamsize>(bytes.size())).flush())
                    throw std::runtime_error("cannot be written");
            } catch (const std::exception& error) {
                std::lock_guard lock(telling);
                Broken(job.file + ": " + error.what());
                now_.erase(job.file);
            }
        }
    };
    std::vector<std::thread> threads;
    for (unsigned i = 1; i < std::min(4u, std::thread::hardware_concurrency()); ++i) threads.emplace_back(work);
    work();
    for (std::thread& thread : threads) thread.join();

    int removed = 0;
    for (const auto& [file, state] : before_)
        if (!now_.contains(file)) removed += Files::Remove(out_ + "/" + file);
    std::string memory;
    for (const auto& [file, state] : now_) memory += state + "\t" + file + "\n";
    if (now_ != before_) Files::Write(out_ + "/" + Memory, memory);
    std::cout << "content: " << now_.size() << " files, " << jobs_.size() << " written, " << removed << " removed"
              << std::endl;
}
