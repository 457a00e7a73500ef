#include "harness/StandIns.h"

#include "client/ui/PanelTemplates.h"
#include "engine/Engine.h"
#include "engine/base/Log.h"
#include "engine/base/Number.h"
#include "engine/base/Text.h"
#include "engine/storage/Files.h"
#include "harness/Folders.h"

bool StandIns::IsOne(int panelId) {
    const char* path = PanelTemplates::Path(panelId);
    return path && !Files::FindIgnoringCase(Engine::GetOptions().content, std::string(path) + ".ui");
}

std::set<int>& StandIns::Listed() {
    static std::set<int> listed = [] {
        std::set<int> ids;
        // The id ends at the first space, so "55 some words" gives 55. Without a space the whole
        // line is tried, and a line that gives no number is skipped. A missing list throws here.
        for (const std::string& line : Text::Lines(Files::Read(Folders::Source() + "/harness/stand-ins.txt").value()))
            if (int id = 0; Number::TryInt(line.substr(0, line.find(' ')), id)) ids.insert(id);
        return ids;
    }();
    return listed;
}

void StandIns::Check(int panelId) {
    if (IsOne(panelId) && !Listed().contains(panelId))
        Log::Error("panel " + std::to_string(panelId) + " opens as a stand-in: there is no content/" +
                   PanelTemplates::Path(panelId) + ".ui");
}

bool StandIns::Excuses(const std::string& line) {
    for (int id : Listed())
        if (const char* path = PanelTemplates::Path(id); path && line == std::string("there is no template ") + path)
            return true;
    return false;
}
