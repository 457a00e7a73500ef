#pragma once

#include <string>
#include <string_view>

/// This game's publisher signs whatever decides what a client runs: scripts and their list, templates, scenes, and the
/// list of packages of each version.
namespace Publisher {

/// The version that a file of an update was signed for; empty when the publisher did not sign it, or not for this
/// place: the folder of its set (`UrlTool::GetSetFolder`) and its path in there. Without a key in the settings nothing
/// counts as signed.
std::string SignedVersion(const std::string& place, std::string_view text, const std::string& signature);

}
