/*
 * Teaches `Resources` to turn the bytes of a file into a picture, an atlas or a font, chosen by
 * the ending of its name. Atlases and fonts share one reader, which splits the file in two.
 */
#include "engine/draw/PictureFiles.h"

#include "engine/assets/Resources.h"
#include "engine/draw/Font.h"

namespace {
Ref<Atlas> ReadAtlas(const std::string& bytes, const std::string& path) {
    // Without a PNG signature `find` gives npos, at which `substr` would throw; the file's size
    // gives an empty picture part instead.
    size_t picture = std::min(bytes.find("\x89PNG"), bytes.size());
    Ref<Picture> sheet = Picture::Decode(std::string_view(bytes).substr(picture), path);
    return sheet ? Atlas::Make(sheet, std::string_view(bytes).substr(0, picture), path) : nullptr;
}
}

void PictureFiles::Start() {
    for (const char* ending : {".png", ".jpg"})
        Resources::AddKind(ending, [](const std::string& bytes, const std::string& path) -> Ref<Asset> {
            return Picture::Decode(bytes, path);
        });
    Resources::AddKind(".atlas", [](const std::string& bytes, const std::string& path) -> Ref<Asset> {
        return ReadAtlas(bytes, path);
    });
    Resources::AddKind(".font", [](const std::string& bytes, const std::string& path) -> Ref<Asset> {
        Ref<Atlas> letters = ReadAtlas(bytes, path);
        return letters ? Font::OfPictures(letters, path) : nullptr;
    });
}
