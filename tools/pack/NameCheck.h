#pragma once

#include "tools/pack/ArtList.h"
#include "tools/pack/TableSet.h"
#include "tools/pack/TemplateNames.h"

/// Tells every picture, sprite, font, effect, figure, sound and text that a template or a table names and that the
/// app does not have.
class NameCheck {
public:
    /// `files` are the paths of all that the app holds.
    NameCheck(const std::vector<std::string>& files, const ArtList& art, const TableSet& tables, Complain complain);

    void Check(const TemplateNames& templates) const;
    void Check(const Table& table) const;

private:
    void CheckAsset(const std::string& path, const std::string& place) const;
    void CheckSprite(const std::string& atlas, const std::string& sprite, const std::string& place) const;
    void CheckText(const std::string& key, const std::string& place) const;

    const ArtList& art_;
    const TableSet& tables_;
    Complain complain_;
    std::set<std::string> assets_, topFolders_;  // in lower case and without endings, as the game asks for them
};
