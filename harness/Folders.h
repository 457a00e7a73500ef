#pragma once

#include <string>

/// Where the programs of this build find their files.
namespace Folders {

std::string Source();
/// What the packer made of "content".
std::string Content();
/// A folder of this process alone, for a device's files.
std::string Scratch();

}
