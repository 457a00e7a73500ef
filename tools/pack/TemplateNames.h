#pragma once

#include "engine/assets/TemplateText.h"

#include <map>
#include <set>
#include <string>

/// Collects the pictures that screen templates name, with their blocks written out.
class TemplateNames {
public:
    /// `blocks` is the folder of the shared blocks.
    explicit TemplateNames(std::string blocks) : blocks_(std::move(blocks)) {}

    /// Throws `TemplateError` for a file that cannot be read as a template.
    void Read(std::string_view text, const std::string& file);

    std::map<std::string, std::set<std::string>> sprites;  // by atlas
    std::set<std::string> pictures;                        // by path
    std::set<std::string> fonts;

private:
    TemplateLine Expand(TemplateLine line, const std::string& insideBlock, const std::string& file, int depth);
    void Collect(TemplateLine& line);
    const TemplateText* Block(const std::string& kind);

    std::string blocks_;
    std::map<std::string, TemplateText> known_;
};
