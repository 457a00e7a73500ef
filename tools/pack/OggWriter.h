#pragma once

#include <string>
#include <vector>

/// Makes the bytes of a sound file.
namespace OggWriter {

/// One channel, each sample from -1 to 1. The same samples give the same bytes, whenever they are written.
/// Throws `std::runtime_error` when they cannot be packed.
std::string Write(const std::vector<float>& samples, int rate);

}
