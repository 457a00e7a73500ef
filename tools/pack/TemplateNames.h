#pragma once

#include "engine/assets/TemplateText.h"

#include <map>
#include <set>
#include <string>

/// Collects the assets and texts that screen templates name, with their blocks written out.
class TemplateNames {
public:
    /// `blocks` tells the file of each block below `content`.
    explicit TemplateNames(std::string content = "", std::map<std::string, std::string> blocks = {})
        : content_(std::move(content)), blocks_(std::move(blocks)) {}

    /// Throws `TemplateError` for a file that cannot be read as a template.
    void Read(std::string_view text, const std::string& file);

    /// A name, and the file and line that it stands in.
    template <class Name>
    using Places = std::multimap<Name, std::string>;
    Places<std::string> assets;  // pictures, atlases, fonts, figures, sounds
    Places<std::string> paths;   // other values with a slash in them, which may be paths of assets
    Places<std::string> texts;
    /// Atlas and sprite; the atlas is empty where another template chooses it.
    Places<std::pair<std::string, std::string>> sprites;

private:
    TemplateLine Expand(TemplateLine line, const std::string& insideBlock, const std::string& file, int depth);
    void Collect(TemplateLine& line, const std::string& file);
    const TemplateText* Block(const std::string& kind);

    std::string content_;
    std::map<std::string, std::string> blocks_;
    std::map<std::string, TemplateText> known_;
};
