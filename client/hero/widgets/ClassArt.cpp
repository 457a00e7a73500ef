/*
 * Looks up the sprite stem and colours of a fighting class in a small fixed table.
 */
#include "client/hero/widgets/ClassArt.h"

#include "client/hero/HeroDefine.h"

const ClassArt* ClassArt::Of(int type) {
    static constexpr ClassArt classes[] = {{HeroDefine::TypeAttack, "gong", Color::Bytes(255, 148, 148),
                                            Color::Bytes(227, 82, 56), Color::Bytes(255, 232, 198)},
                                           {HeroDefine::TypeSupport, "fu", Color::Bytes(139, 202, 255),
                                            Color::Bytes(93, 174, 225), Color::Bytes(191, 255, 255)},
                                           {HeroDefine::TypeDefence, "fang", Color::Bytes(255, 216, 142),
                                            Color::Bytes(255, 168, 60), Color::Bytes(255, 225, 166)}};
    // Searches by the type field, so the order of entries is free. TypeSupport finds the entry
    // with "fu". The table is static, so the returned pointer stays valid and nobody has to free
    // it.
    const ClassArt* found = std::ranges::find(classes, type, &ClassArt::type);
    return found == std::end(classes) ? nullptr : found;
}
