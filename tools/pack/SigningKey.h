#pragma once

#include "engine/base/Digest.h"

#include <string>

/// The publisher's key pair, kept in a file that only its owner can read. It never goes into the content.
class SigningKey {
public:
    /// Made on the first use. Throws `std::runtime_error` when the file cannot be read or written.
    static Digest::KeyPair Load(const std::string& file);
    /// Writes the public half to `out`, which stays untouched when it holds that already.
    static bool WritePublic(const std::string& file, const std::string& out);
};
