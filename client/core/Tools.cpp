/*
 * Gathers static helpers that keep no state of their own: making and changing nodes, reading and
 * writing files, wording times and searching the grid for a free cell. Nodes are made from
 * templates and then turned to zero rotation. The file helpers that take a folder and a name pass
 * through one check of the name, and a refused name touches no file.
 */
#include "client/core/Tools.h"

#include "client/core/forms/MyDateTime.h"
#include "client/core/paths/AStarPath.h"
#include "client/core/resources/ResourceManager.h"
#include "engine/assets/Resources.h"
#include "engine/assets/Template.h"
#include "engine/figure/ParticleEffect.h"
#include "engine/storage/Files.h"
#include "engine/ui/TouchArea.h"

namespace {
/// Empty, with a log line, for a name that leads out of the folder.
std::string PathOf(const std::string& folder, const std::string& name) {
    if (Files::IsSafeRelative(name)) return folder + "//" + name;
    Log::Error("no file may be called \"" + name + "\"");
    return "";
}

Ref<List<std::string>> ToList(std::vector<std::string> lines) {
    Ref<List<std::string>> list = NewList();
    list->Reserve(static_cast<int>(lines.size()));
    for (std::string& line : lines) list->Add(std::move(line));
    return list;
}

void EnableTouch(const Ref<Node>& root, bool enabled) {
    for (Ref<TouchArea>& area : *root->GetBelow<TouchArea>(Node::Include::Active)) area->Enabled(enabled);
}
}

// ---- objects

Ref<Node> Tools::CreateGameObject(std::string url, Ref<Node> parent, Vector3 position, Vector3 scale) {
    // An empty url gives none quietly; a url without a template gives none as well, but leaves a
    // log line.
    if (url.empty()) return nullptr;
    Ref<Template> original = Cast<Template>(ResourceManager::instance->StartLoadResource(url));
    if (!original) Log::Error("url:" + url + "不存在");
    return CreateGameObjectByObject(original, parent, position, scale);
}

Ref<Node> Tools::CreateGameObjectByObject(Ref<Template> original, Ref<Node> parent, Vector3 position, Vector3 scale) {
    if (!original) return nullptr;
    Ref<Node> made = original->Instantiate(parent, position, scale);
    // Replaces whatever rotation the template brought along.
    made->Angles({});
    return made;
}

Ref<Node> Tools::CreateGameObjectByObjectPosition(Ref<Template> original, Ref<Node> parent, Vector3 position,
                                                  Vector3 scale) {
    // Instantiate takes a position relative to the parent, so a world position is converted first;
    // without a parent the two are the same.
    Ref<Node> made = original->Instantiate(parent, parent ? parent->ToLocal(position) : position, scale);
    made->Angles({});
    return made;
}

void Tools::ClearTransFormChild(Ref<Node> parent) {
    // Counting upwards works only because destroyed children stay in place until the frame ends.
    // If they left at once, the index would pass over every second child.
    for (int i = 0; i < parent->ChildCount(); ++i) parent->Child(i)->Destroy();
}

void Tools::ChangeMaskLayer(Ref<Node> root, int layer) {
    root->Layer(layer);
    for (int i = 0; i < root->ChildCount(); ++i) ChangeMaskLayer(root->Child(i), layer);
}

void Tools::EnabelBoxCollider(Ref<Node> root) { EnableTouch(root, true); }
void Tools::DisEnabelBoxCollider(Ref<Node> root) { EnableTouch(root, false); }

void Tools::ScaleParticleSystem(Ref<Node> root, float scale) {
    RefList<ParticleEffect> effects = root->GetBelow<ParticleEffect>();
    for (Ref<ParticleEffect>& effect : *effects) {
        // These values are multiplied in place, so calls add up: two calls with 2 give four times
        // the start size.
        effect->startSize *= scale;
        effect->startSpeed *= scale;
        effect->startRotation *= scale;
        effect->GetNode()->Scale(effect->GetNode()->Scale() * scale);
    }
    // Sets the scale instead of multiplying it, so two calls with 2 leave the root at 2. A root
    // without effects below it keeps its scale.
    if (!effects->IsEmpty()) root->Scale({scale, scale, 1});
}

// ---- files

void Tools::CreateFile(std::string folder, std::string name, std::string text) {
    if (std::string path = PathOf(folder, name); !path.empty()) Files::Write(path, text + "\n");
}

void Tools::DeleteFile(std::string folder, std::string name) {
    if (std::string path = PathOf(folder, name); !path.empty()) Files::Remove(path);
}

Ref<List<std::string>> Tools::LoadFile(std::string folder, std::string name) {
    std::string path = PathOf(folder, name);
    std::optional<std::string> text = path.empty() ? std::nullopt : Files::Read(path);
    // A refused name and a missing file both give an empty list, never an empty reference, unlike
    // LoadData.
    return ToList(text ? Text::Lines(*text) : std::vector<std::string>());
}

void Tools::CreateByteFile(std::string folder, std::string name, std::string bytes, int length) {
    std::string path = PathOf(folder, name);
    // Length is a limit: 10 with four bytes at hand writes four, and -1 writes an empty file.
    // Without the max, a negative number would turn into a huge size and let all bytes through.
    if (!path.empty()) Files::Write(path, std::string_view(bytes).substr(0, static_cast<size_t>(std::max(length, 0))));
}

Ref<List<std::string>> Tools::LoadData(std::string path) {
    Ref<TextAsset> text = Cast<TextAsset>(Resources::Load(path));
    return text ? ToList(Text::Split(text->text, "\n")) : nullptr;
}

// ---- times

std::string Tools::SecondsToString(int seconds) {
    // Widened before the multiplication, since an int of milliseconds overflows after about 24
    // days.
    Ref<MyDateTime> time = MyDateTime::OfServer(int64_t{seconds} * 1000);
    auto part = [](int number) { return Number::ToText(number); };
    // Parts have no leading zeros, so five past nine and three seconds reads 9:5:3.
    return part(time->_year) + "年" + part(time->_month) + "月" + part(time->_day) + "日 " + part(time->_hour) + ":" +
           part(time->_minute) + ":" + part(time->_seconds);
}

int Tools::GetHour(int seconds) { return MyDateTime::OfServer(int64_t{seconds} * 1000)->Hour(); }

/// Only minutes below an hour and hours from a day on stand without a leading zero.
std::string Tools::GetTimeString(int seconds) {
    // A countdown that has run out stays at 0:00.
    seconds = std::max(seconds, 0);
    // The hours are the total, days included: 90061 seconds give 1 day, 25 hours and 1 minute, and
    // the last line takes 24 off again to write 1天1:01:01.
    int days = seconds / 86400, hours = seconds / 3600, minutes = seconds / 60 % 60;
    auto two = [](int number) { return (number > 9 ? "" : "0") + Number::ToText(number); };
    std::string rest = ":" + two(seconds % 60);
    if (hours == 0) return Number::ToText(minutes) + rest;
    rest = ":" + two(minutes) + rest;
    return days == 0 ? two(hours) + rest : Number::ToText(days) + "天" + Number::ToText(hours - 24 * days) + rest;
}

// ---- the grid

/// Four cells at the corners of growing squares. Nothing free: the last one that was tried.
Vector3 Tools::GetCanMovePoint(Ref<AStarPath> grid, Vector3 hit, Vector3 own, Vector3 target) {
    int x = Number::ToInt(hit.x), z = Number::ToInt(hit.z);
    // The signs point from the target towards the own place, so the first corner of each square is
    // the one farthest from the target's side.
    int sideX = own.x < target.x ? -1 : 1, sideZ = own.z > target.z ? 1 : -1;
    bool behind = own.x < target.x && own.z <= target.z;
    constexpr int corners[][2] = {{1, 1}, {1, -1}, {-1, 1}, {-1, -1}};
    Vector3 cell;
    // With hit (10, 10), own (4, 4), target (12, 12) and a cell width of 2, the search starts at
    // ring 2 and tries (6, 6), (6, 14), (14, 6) and (14, 14). It then widens up to ring 5, whose
    // last cell is (20, 20).
    for (int ring = behind ? 2 : 1; ring <= (behind ? 5 : 3); ++ring)
        for (const auto& [cornerX, cornerZ] : corners) {
            int cellX = x + cornerX * sideX * ring * grid->cellWid, cellZ = z + cornerZ * sideZ * ring * grid->cellWid;
            cell = Vector3(static_cast<float>(cellX), 0, static_cast<float>(cellZ));
            if (grid->CanMove(cellX, cellZ)) return cell;
        }
    return cell;
}
