#pragma once

#include "engine/base/Text.h"

/// This game's publisher signs whatever can run code on a client. The packing tool follows the same rule.
namespace Publisher {

constexpr const char* ScriptFolder = "luahotfix/";
/// Names the scripts of that folder that are to run. It is no script itself.
constexpr const char* ScriptList = "luahotfix/luatable.ab";

/// Whether clients take a package only with a signature: hot-fix scripts with all that lies beside them, other scripts,
/// templates and scenes. `asset` is the name of the file in it.
inline bool MustSign(const std::string& package, const std::string& asset) {
    std::string name = Text::Lower(asset);
    return package != ScriptList &&
           (package.starts_with(ScriptFolder) || name.ends_with(".lua") || name.ends_with(".ui"));
}

/// The version that a file of an update was signed for; empty when the publisher did not sign it, or not for this
/// place: the folder of its set (`UrlTool::GetSetFolder`) and its path in there. Without a key in the settings nothing
/// counts as signed.
std::string SignedVersion(const std::string& place, std::string_view text, const std::string& signature);

}
