/*
 * Packs a content folder into an output folder and writes only what changed since the last run.
 * Each step hands Remember a file name, a state telling what the file is made from, and a function
 * that makes its bytes. Remember compares the state with the list kept from the last run and
 * queues a job where they differ. WriteChanged then runs the jobs on a few threads, removes files
 * that no longer belong and saves the new list. Broken content is told and makes Pack return
 * false, but the other files are still packed.
 */
#include "tools/pack/AppContent.h"

#include "client/core/resources/PathHelper.h"
#include "engine/assets/TemplateText.h"
#include "engine/base/Digest.h"
#include "engine/base/Json.h"
#include "engine/base/Text.h"
#include "engine/storage/Files.h"
#include "tools/pack/Artist.h"
#include "tools/pack/AtlasSheet.h"
#include "tools/pack/NameCheck.h"
#include "tools/pack/PackageSet.h"
#include "tools/pack/Puppet.h"
#include "tools/pack/TemplateNames.h"

#include <algorithm>
#include <atomic>
#include <cctype>
#include <filesystem>
#include <fstream>
#include <iostream>
#include <memory>
#include <mutex>
#include <sstream>
#include <thread>

namespace {
// PAINTER, LAYOUT, PUPPETEER, MUSICIAN and TRANSLATOR are digests of the sources that draw, lay out atlases, play and
// write Traditional Chinese; the build works them out.

/// Lists what is there and what it was made from.
constexpr const char* Memory = ".packed";

// Size and modification time stand for the content, so an unchanged file need not be read.
std::string State(const std::filesystem::path& file) {
    return std::to_string(std::filesystem::file_size(file)) + "@" +
           std::to_string(std::filesystem::last_write_time(file).time_since_epoch().count());
}

/// The look, with the name of the picture that cannot be drawn.
Art Draw(const std::string& name, const Recipe& recipe) {
    // WriteChanged puts only the job's file before an error, and an atlas holds many pictures, so
    // the name of the picture has to be added here.
    try {
        return Artist::Draw(recipe);
    } catch (const std::exception& error) {
        throw std::runtime_error("\"" + name + "\": " + error.what());
    }
}

/// A sprite as the cache keeps it: a line with its size and borders, then its pixels.
std::string ToBytes(const Art& art) {
    // An 8 by 4 sprite with borders of 1 begins with "8 4 1 1 1 1 " and a line break. FromBytes
    // reads the numbers in this same order.
    std::string line;
    for (int number : {art.drawing.Width(), art.drawing.Height(), art.left, art.top, art.right, art.bottom})
        line += std::to_string(number) + " ";
    return line + "\n" + art.drawing.Pixels();
}

Art FromBytes(std::string_view bytes) {
    // Only the first line break separates: the pixels after it are raw bytes and may contain more
    // of them.
    size_t end = bytes.find('\n');
    std::istringstream line{std::string(bytes.substr(0, end))};
    int width = 0, height = 0;
    line >> width >> height;
    Art art(Drawing(width, height, bytes.substr(end + 1)));
    line >> art.left >> art.top >> art.right >> art.bottom;
    return art;
}

/// Files that look alike share one drawing, whichever thread comes first.
std::function<std::string()> Once(std::function<std::string()> make) {
    struct Result {
        std::once_flag made;
        std::string bytes;
    };
    // A std::function must be copyable and a once_flag is not, so the copies share one Result
    // through the pointer. If `make` throws, the flag stays unset and the next caller tries again,
    // so each file that needs the drawing tells its own error.
    return [make = std::move(make), result = std::make_shared<Result>()] {
        std::call_once(result->made, [&] { result->bytes = make(); });
        return result->bytes;
    };
}

bool IsArt(const std::string& file) { return file.starts_with("art/"); }
/// What the update server gives out later.
bool IsPatch(const std::string& file) { return file.starts_with("patch/"); }
bool IsSoundList(const std::string& file) { return file.starts_with("music/") && file.ends_with(".sounds"); }
bool IsSkeleton(const std::string& file) { return file.starts_with("figures/") && file.ends_with(".figure"); }
bool IsTableSource(const std::string& file) { return file.starts_with("tables/") || file.starts_with("texts/"); }
/// A folder named "blocks" may stand anywhere, beside the screens that its blocks serve.
bool IsBlock(const std::string& file) {
    // The added slash lets a "blocks" folder at the very top match too, as in "blocks/Row.ui".
    return file.ends_with(".ui") && ("/" + file).find("/blocks/") != std::string::npos;
}
bool IsTemplate(const std::string& file) { return file.ends_with(".ui") && !IsBlock(file); }
}

// Not locked here: the threads of WriteChanged must hold its mutex when they call this.
void AppContent::Broken(const std::string& what) {
    std::cerr << "error: " << what << std::endl;
    sound_ = false;
}

// The order of the steps matters. Remember keeps the first entry for a name, so the settings with
// the key go before Copy. AddTables reads the corrections that ReadLists needs for Traditional
// Chinese cells, the lists must be read before anything is drawn or played, and CheckNames wants
// the names of all files that were remembered.
bool AppContent::Pack() {
    // Each line is a state, a tab and a file. Without a list from an earlier run `before_` stays
    // empty and everything is made.
    for (const std::string& line : Text::Lines(Files::Read(out_ + "/" + Memory).value_or("")))
        if (size_t tab = line.find('\t'); tab != std::string::npos) before_[line.substr(tab + 1)] = line.substr(0, tab);
    files_ = Files::List(content_, Files::Depth::WholeTree);
    std::erase_if(files_, [](const std::string& file) { return IsPatch(file) || file.starts_with("tours/"); });
    FindBlocks();
    TableSet tables(content_, [this](const std::string& what) { Broken(what); });
    AddSettings();
    AddPackages();
    Copy();
    AddTables(tables);
    ReadLists(tables);
    DrawAll();
    PlayAll();
    CheckNames(tables);
    WriteChanged();
    return sound_;
}

void AppContent::AddSettings() {
    // Without a key, Copy takes settings.json as it is.
    if (scriptKey_.empty()) return;
    try {
        Ref<Json> settings = Json::Parse(Files::Read(content_ + "/settings.json").value_or(""));
        settings->Set("scriptKey", scriptKey_);
        std::string text = settings->ToText();
        // The state is a digest of the finished text, so a new key alone is enough to have the
        // file written again.
        Remember("settings.json", Digest::Md5Hex(text), [text] { return text; });
    } catch (const std::exception& error) {
        Broken(std::string("settings.json: ") + error.what());
    }
}

/// All files of the app lie in it as they are, so its own set of packages is empty until the first update.
void AppContent::AddPackages() {
    std::string folder = PathHelper::PACKAGED_ABPATH, list;
    // The jobs run long after this loop, so each one owns a copy of its bytes.
    for (const auto& [name, bytes] : PackageSet().Write()) {
        list += name + "\n";
        Remember(folder + "/" + name, Digest::Md5Hex(bytes), [bytes = bytes] { return bytes; });
    }
    Remember(folder + "/" + PathHelper::FILELISTNAME, Digest::Md5Hex(list), [list] { return list; });
}

void AppContent::FindBlocks() {
    for (const std::string& file : files_) {
        if (!IsBlock(file)) continue;
        std::string name = file.substr(file.rfind('/') + 1);
        // "shop/blocks/Row.ui" is known as "Row". When two files share a name, the first one stays
        // and the second is told.
        auto [known, isNew] = blocks_.emplace(name.substr(0, name.rfind('.')), file);
        if (!isNew) Broken(file + ": the block " + known->first + " stands in " + known->second);
    }
}

/// The app finds a block by its name, so there all of them lie in one folder.
void AppContent::Copy() {
    std::string colors = Files::Read(content_ + "/" + ColorNames::File).value_or("");
    try {
        colors_ = ColorNames(colors);
    } catch (const ContentError& error) {
        Broken(error.what());
    }
    for (const std::string& file : files_) {
        // These are sources for the other steps and do not ship themselves. Skeletons are not
        // among them: they are copied here and also read by ReadLists.
        if (IsArt(file) || IsSoundList(file) || IsTableSource(file) || file == ColorNames::File) continue;
        std::string from = content_ + "/" + file;
        auto read = [from] { return Files::Read(from).value_or(""); };
        if (!file.ends_with(".ui")) Remember(file, State(from), read);
        else
            Remember(IsBlock(file) ? "blocks" + file.substr(file.rfind('/')) : file,
                     State(from) + Digest::Md5Hex(colors), [this, read] { return colors_.Resolve(read()); });
    }
}

void AppContent::AddTables(const TableSet& tables) {
    const std::string correctionsFile = "texts/traditional.corrections";
    std::string corrections = Files::Read(content_ + "/" + correctionsFile).value_or("");
    try {
        // Must come before any call of From, here or in ReadLists, or the corrections would be
        // missing from its result.
        traditional_.ReadCorrections(corrections, correctionsFile);
    } catch (const ContentError& error) {
        Broken(error.what());
    }
    for (const auto& [name, table] : tables.All()) {
        std::string file = "Config/" + name + ".txt", simplified = table.Write(Language::Simplified);
        // Copy may have brought a file of this name already, and Remember would then silently keep
        // that one.
        if (now_.contains(file)) Broken(file + ": the table " + name + " has another source already");
        // Taken from the written table and not from its source, so an edit that leaves the text
        // the same writes nothing.
        std::string digest = Digest::Md5Hex(simplified);
        Remember(file, digest, [simplified] { return simplified; });
        if (!table.IsTranslated()) continue;
        std::string english = table.Write(Language::English);
        Remember("LanguageEnglish/" + file, Digest::Md5Hex(english), [english] { return english; });
        // The state is made of what goes into the translation, so an unchanged table is not
        // translated just to find that out.
        Remember("LanguageTraditionalChinese/" + file, Digest::Md5Hex(TRANSLATOR + digest + corrections),
                 [this, simplified] { return traditional_.From(simplified); });
    }
}

void AppContent::ReadLists(TableSet& tables) {
    std::map<std::string, ArtList::Cells> cells;
    // A suffix picks the language: "Menu:en" gives the English cells of Menu, "Menu:traditional"
    // the simplified ones translated, and "Menu" the simplified ones. Each form is kept under its
    // full name, and the references stay valid because a std::map does not move its entries.
    auto rows = [&](const std::string& table) -> const ArtList::Cells& {
        Language language = table.ends_with(":en") ? Language::English : Language::Simplified;
        if (cells.contains(table)) return cells[table];
        ArtList::Cells read = tables.Get(table.substr(0, table.find(':'))).Cells(language);
        if (table.ends_with(":traditional"))
            for (std::vector<std::string>& row : read)
                for (std::string& cell : row) cell = traditional_.From(cell);
        return cells[table] = std::move(read);
    };
    for (const std::string& file : files_) {
        if (!file.ends_with(".art") && !IsSoundList(file) && !IsSkeleton(file)) continue;
        try {
            std::string text = Files::Read(content_ + "/" + file).value_or("");
            if (IsSoundList(file)) music_.Read(text, file);
            else if (IsSkeleton(file)) art_.ReadSkeleton(text, file);
            else art_.Read(text, file, rows);
        } catch (const std::exception& error) {
            // A TemplateError is told as it stands, as in CheckNames; other errors get the file's
            // name in front.
            Broken(dynamic_cast<const TemplateError*>(&error) ? error.what() : file + ": " + error.what());
        }
    }
}

void AppContent::CheckNames(const TableSet& tables) {
    TemplateNames templates(content_, blocks_);
    for (const std::string& file : files_) {
        try {
            // The try stands inside the loop, so one broken template does not keep the others from
            // being read.
            if (IsTemplate(file)) templates.Read(Files::Read(content_ + "/" + file).value_or(""), file);
        } catch (const TemplateError& error) {
            Broken(error.what());
        }
    }
    std::vector<std::string> packed;
    for (const auto& [file, state] : now_) packed.push_back(file);
    NameCheck check(packed, art_, tables, [this](const std::string& what) { Broken(what); });
    check.Check(templates);
    for (const auto& [name, table] : tables.All()) check.Check(table);
}

void AppContent::DrawAll() {
    // Pictures with the same digest share one function, so even without a cache they are drawn
    // once. The jobs hold copies of it that outlive this map.
    std::map<std::string, std::function<std::string()>> drawn;
    for (const auto& [path, group] : art_.groups) {
        if (group.holder == ArtList::Holder::Folder) {
            for (const auto& picture : group.pictures) {
                if (AddFiles(path + "/" + picture.first, picture.second)) continue;
                // The cache knows entries by digest alone. The words "picture" here and "sprite"
                // below keep a PNG apart from the raw pixels of the same recipe.
                std::string digest = Digest::Md5Hex(PAINTER "picture" + art_.Sources(picture.second));
                auto& draw = drawn[digest];
                if (!draw)
                    draw = Once([this, digest, &picture] {
                        return cache_.Get(digest, [&] { return Draw(picture.first, picture.second).drawing.Png(); });
                    });
                Remember(path + "/" + picture.first + ".png", digest, draw);
            }
            continue;
        }
        std::map<std::string, std::vector<std::string>> looks;  // the names that look alike, by their digest
        // Collects each name with its digest, so renaming, adding or redrawing a single sprite
        // changes the state of the whole atlas.
        std::string all = LAYOUT;
        for (const auto& [name, recipe] : group.pictures) {
            std::string digest = Digest::Md5Hex(PAINTER "sprite" + art_.Sources(recipe));
            looks[digest].push_back(name);
            all += name + "\n" + digest;
        }
        // `looks` is local and therefore copied; the pictures belong to `art_` and are only
        // referred to. If "a" and "b" look alike, the sprite is fetched once, drawn by the recipe
        // of "a", and added under both names.
        auto layOut = [this, looks, &pictures = group.pictures] {
            AtlasSheet sheet;
            for (const auto& look : looks) {
                const std::string& name = look.second[0];
                sheet.Add(look.second,
                          FromBytes(cache_.Get(look.first, [&] { return ToBytes(Draw(name, pictures.at(name))); })));
            }
            return sheet.Write();
        };
        Remember(path + (group.holder == ArtList::Holder::Font ? ".font" : ".atlas"), Digest::Md5Hex(all), layOut);
    }
}

bool AppContent::AddFiles(const std::string& path, const Recipe& recipe) {
    if (recipe.kind == "puppet") {
        for (const Puppet::File& file : Puppet::Files(recipe.Text("who"))) {
            // All files of a puppet come from one recipe, so the path is needed to give each its
            // own state and cache entry.
            std::string own = Digest::Md5Hex(PUPPETEER + art_.Sources(recipe) + file.path);
            Remember(file.path, own, [this, own, make = file.make] { return cache_.Get(own, make); });
        }
        return true;
    }
    // A kind with a capital letter names a block. The cast is needed because isupper is undefined
    // for negative values; an empty kind reads as a null character and counts as a picture.
    if (!std::isupper(static_cast<unsigned char>(recipe.kind[0]))) return false;
    if (!blocks_.contains(recipe.kind)) Broken(path + ": there is no block " + recipe.kind);
    // For the path "shop/Door", the kind Row and a value size of 3, the line is: Door: Row
    // size="3"
    std::string line = path.substr(path.rfind('/') + 1) + ": " + recipe.kind;
    for (const auto& [key, value] : recipe.values) line += " " + key + "=\"" + value + "\"";
    Remember(path + ".ui", Digest::Md5Hex(line), [line] { return line + "\n"; });
    return true;
}

void AppContent::PlayAll() {
    for (const auto& [name, tune] : music_.tunes) {
        std::string digest = Digest::Md5Hex(MUSICIAN + tune.Written());
        // Like the pictures, the tunes are referred to, so `music_` must stay as it is until
        // WriteChanged is done.
        Remember("music/" + name + ".ogg", digest,
                 [this, digest, &tune = tune] { return cache_.Get(digest, [&] { return tune.Ogg(); }); });
    }
    for (const auto& [name, sounds] : music_.scenes)
        Remember("music/" + name + ".txt", Digest::Md5Hex(sounds), [&sounds = sounds] { return sounds; });
}

void AppContent::Remember(const std::string& file, const std::string& state, std::function<std::string()> make) {
    // A file of the content stands above a drawn one.
    if (!now_.try_emplace(file, state).second) return;
    // An unchanged state is not enough: an output file that has been deleted is made again too.
    auto known = before_.find(file);
    if (known == before_.end() || known->second != state || !Files::Exists(out_ + "/" + file))
        jobs_.push_back({file, std::move(make)});
}

void AppContent::WriteMemory(const std::map<std::string, std::string>& states) const {
    std::string memory;
    for (const auto& [file, state] : states) memory += state + "\t" + file + "\n";
    // Not told through Broken but thrown out of Pack, since without the list the next run could
    // not tell what is up to date.
    if (!Files::Write(out_ + "/" + Memory, memory)) throw std::runtime_error(out_ + " cannot be written");
}

void AppContent::WriteChanged() {
    // Without a state until all are there: what an interrupted run has touched is written again by the next one.
    std::map<std::string, std::string> meanwhile = before_;
    // An empty state equals no real one, so the next run makes these files again. The entries of
    // `before_` stay in, so files due for removal are not forgotten either.
    for (const Job& job : jobs_) meanwhile[job.file] = "";
    if (!jobs_.empty()) WriteMemory(meanwhile);

    std::atomic<size_t> next = 0;
    std::mutex telling;
    auto work = [&] {
        // Each thread takes the next free index, so no job runs twice. Remember queues a file at
        // most once, so no two threads write the same one.
        for (size_t i; (i = next++) < jobs_.size();) {
            const Job& job = jobs_[i];
            try {
                std::string bytes = job.make();
                std::filesystem::path path = out_ + "/" + job.file;
                std::filesystem::create_directories(path.parent_path());
                std::ofstream file(path, std::ios::binary);
                // The flush brings out errors such as a full disk while they can still be told.
                if (!file.write(bytes.data(), static_cast<std::streamsize>(bytes.size())).flush())
                    throw std::runtime_error("cannot be written");
            } catch (const std::exception& error) {
                // The lock covers both the telling and the change to `now_`, which the threads
                // share.
                std::lock_guard lock(telling);
                Broken(job.file + ": " + error.what());
                // Without an entry the file is tried again next time. If an earlier run had listed
                // it, the loop below removes its old output.
                now_.erase(job.file);
            }
        }
    };
    std::vector<std::thread> threads;
    // Counts from 1 because this thread works too: 8 cores give 3 more threads. Where the number
    // of cores is unknown it is 0, and this thread does everything alone.
    for (unsigned i = 1; i < std::min(4u, std::thread::hardware_concurrency()); ++i) threads.emplace_back(work);
    work();
    for (std::thread& thread : threads) thread.join();

    int removed = 0;
    for (const auto& [file, state] : before_)
        if (!now_.contains(file)) removed += Files::Remove(out_ + "/" + file);
    // After any job the list on disk still holds empty states, so it must be replaced even if
    // `now_` equals `before_`, as when only a deleted file was restored.
    if (now_ != before_ || !jobs_.empty()) WriteMemory(now_);
    std::cout << "content: " << now_.size() << " files, " << jobs_.size() << " written, " << removed << " removed"
              << std::endl;
}
