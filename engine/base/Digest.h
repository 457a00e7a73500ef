#pragma once

#include <optional>
#include <string>
#include <string_view>

/// Hashes, signatures and authenticated encryption. Texts are taken as their bytes.
namespace Digest {

/// Upper case: what the servers compare with.
std::string Sha1Hex(std::string_view text);
/// Lower case.
std::string Md5Hex(std::string_view text);
std::string Sha256Hex(std::string_view text);

/// Ed25519 keys and signatures are hex texts: 64 digits for a key, 128 for a signature, in either case.
struct KeyPair {
    std::string privateKey;
    std::string publicKey;
};
KeyPair MakeKeyPair();
/// Throws `std::invalid_argument` when the private key is malformed.
std::string Sign(const std::string& privateKey, std::string_view text);
/// False also when the key or the signature is malformed or empty.
bool Verify(const std::string& publicKey, std::string_view text, const std::string& signature);

/// A file of an update is signed together with its place on the server, so that it is worthless anywhere else, and with
/// the version that it is given out with, so that nobody can bring it back later. The signature names that version:
/// "version1000000000012 " and 128 hex digits. None that `Sign` makes over UTF-8 text passes for one.
std::string SignFile(const std::string& privateKey, const std::string& place, const std::string& version,
                     std::string_view text);
/// The version; empty when the signature is not right.
std::string SignedVersion(const std::string& publicKey, const std::string& place, std::string_view text,
                          const std::string& signature);

/// How long the key of `Seal` is, in bytes.
constexpr int SealKeySize = 32;
/// Encrypts with AES-256-GCM. Each call uses a fresh nonce.
/// Throws `std::invalid_argument` when the key has another length.
std::string Seal(const std::string& key, std::string_view text);
/// The text, or nothing when the key is another one or any byte was changed.
std::optional<std::string> Unseal(const std::string& key, std::string_view sealed);

}
