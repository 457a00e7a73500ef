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

/// A script or template is signed together with the name of its package, so that it is worthless under another name.
/// No signature made by `Sign` over UTF-8 text passes for that of a script.
std::string SignScript(const std::string& privateKey, std::string_view packageName, std::string_view text);
bool VerifyScript(const std::string& publicKey, std::string_view packageName, std::string_view text,
                  const std::string& signature);

/// How long the key of `Seal` is, in bytes.
constexpr int SealKeySize = 32;
/// Encrypts with AES-256-GCM. Each call uses a fresh nonce.
/// Throws `std::invalid_argument` when the key has another length.
std::string Seal(const std::string& key, std::string_view text);
/// The text, or nothing when the key is another one or any byte was changed.
std::optional<std::string> Unseal(const std::string& key, std::string_view sealed);

}
