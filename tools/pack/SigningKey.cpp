/*
 * Loads the key pair from its file, or makes and stores one when there is no file. The private key
 * stands on the first line, the public one on the second.
 */
#include "tools/pack/SigningKey.h"

#include "engine/base/Text.h"
#include "engine/storage/Files.h"

#include <iostream>
#include <stdexcept>

Digest::KeyPair SigningKey::Load(const std::string& file) {
    if (Files::Exists(file)) {
        std::vector<std::string> lines = Text::Lines(Files::Read(file).value_or(""));
        // Signing the file's name as a trial shows that both halves belong together. A damaged
        // file throws and is not replaced, as a new key would not fit the apps already packed.
        if (lines.size() != 2 || !Digest::Verify(lines[1], file, Digest::Sign(lines[0], file)))
            throw std::runtime_error(file + " holds no key pair");
        return {lines[0], lines[1]};
    }
    Digest::KeyPair keys = Digest::MakeKeyPair();
    if (!Files::Write(file, keys.privateKey + "\n" + keys.publicKey + "\n", Files::Readers::OwnerOnly))
        throw std::runtime_error(file + " cannot be written");
    std::cout << "made " << file << ": apps packed with it take updates from no other key, so keep it" << std::endl;
    return keys;
}

bool SigningKey::WritePublic(const std::string& file, const std::string& out) {
    std::string publicKey = Load(file).publicKey;
    // Also true when nothing had to be written.
    return Files::Read(out) == publicKey || Files::Write(out, publicKey);
}
