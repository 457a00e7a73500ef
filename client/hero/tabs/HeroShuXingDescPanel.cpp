/*
 * Fills the bubble that explains one attribute, in two independent steps. It first moves the group
 * to the opener's world position and limits how far sideways it may sit, then looks up the title
 * and text keys by type and translates them. Because the placing comes first, a type without a
 * description still moves the bubble.
 */
#include "client/hero/tabs/HeroShuXingDescPanel.h"

#include "client/prelude.h"

namespace {
struct Description {
    const char* title;
    const char* text;
};
/// By type, from 1.
constexpr Description descriptions[] = {{"yingxiongshuxing0002", "yingxiongshuxing0015"},
                                        {"yingxiongshuxing0003", "yingxiongshuxing0016"},
                                        {"yingxiongshuxing0004", "yingxiongshuxing0017"},
                                        {"yingxiongshuxing0005", "yingxiongshuxing0018"},
                                        {"yingxiongshuxing0006", "yingxiongshuxing0019"},
                                        {"yingxiongshuxing0007", "yingxiongshuxing0020"},
                                        {"yingxiongshuxing0008", "yingxiongshuxing0021"},
                                        {"yingxiongshuxing0009", "yingxiongshuxing0022"},
                                        {"yingxiongshuxing0010", "yingxiongshuxing0023"},
                                        {"yingxiongshuxing0011", "yingxiongshuxing0024"},
                                        {"yingxiongshuxing0012", "yingxiongshuxing0025"},
                                        {"yingxiongshuxing0013", "yingxiongshuxing0026"},
                                        {"yingxiongshuxing0014", "yingxiongshuxing0027"},
                                        {"diwupi0030", "dishiwupi0038"},
                                        {"yingxiongshuxing0016", nullptr}};

/// Farther from the middle, the bubble would leave the screen.
constexpr float Reach = 190;
}

void HeroShuXingDescPanel::Create(int type, float x, float y, float z) {
    group->WorldPosition({x, y, z});
    Vector3 place = group->Position();
    // The limit holds for the position within the panel, so the world position is set first and
    // read back as a local one. A local x of 240 becomes 190, and -75 stays.
    place.x = std::clamp(place.x, -Reach, Reach);
    group->Position(place);

    // Type 15 reads index 14, the last entry; 0 and 16 stop here.
    if (type < 1 || type > std::ssize(descriptions)) return;
    const Description& description = descriptions[type - 1];
    title->SetText(Tr(description.title));
    // An entry without a text must clear the label, or the text of the type shown before would
    // remain.
    desc->SetText(description.text ? Tr(description.text) : "");
}
