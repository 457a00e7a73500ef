/*
 * Wraps OpenSSL for hashes, Ed25519 signatures and AES-256-GCM; digests, keys for signing and
 * signatures go in and out as hex, sealed texts as raw bytes. Files are signed with the plain
 * `Sign` and `Verify` over a message built by `FileMessage`, so both sides have to build it alike.
 * Where something is made, a failing OpenSSL call throws through `Check`; `Verify` and `Unseal`
 * answer bad input with false or nothing instead.
 */
#include "engine/base/Digest.h"

#include "engine/base/Random.h"

#include <openssl/evp.h>

#include <memory>
#include <stdexcept>

namespace {
constexpr size_t KeySize = 32;
constexpr size_t SignatureSize = 64;
constexpr size_t NonceSize = 12;
constexpr size_t TagSize = 16;

// Turns one of OpenSSL's free functions into a deleter type without state, so that the handles
// below are released on every way out, exceptions included.
template <auto Free>
struct Freeing {
    template <class T>
    void operator()(T* held) const {
        Free(held);
    }
};
using Key = std::unique_ptr<EVP_PKEY, Freeing<EVP_PKEY_free>>;
using DigestContext = std::unique_ptr<EVP_MD_CTX, Freeing<EVP_MD_CTX_free>>;
using CipherContext = std::unique_ptr<EVP_CIPHER_CTX, Freeing<EVP_CIPHER_CTX_free>>;

const unsigned char* In(std::string_view bytes) { return reinterpret_cast<const unsigned char*>(bytes.data()); }
// The string must already have its full size, since OpenSSL writes into it and cannot make it
// grow.
unsigned char* Out(std::string& bytes) { return reinterpret_cast<unsigned char*>(bytes.data()); }

// OpenSSL reports failure as 0 or as a negative number, so the result is compared with 1 and not
// just tested for being nonzero.
void Check(int result, const char* what) {
    if (result != 1) throw std::runtime_error(std::string(what) + " failed");
}

constexpr const char* LowerDigits = "0123456789abcdef";
constexpr const char* UpperDigits = "0123456789ABCDEF";

std::string ToHex(std::string_view bytes, const char* digits = LowerDigits) {
    std::string hex;
    hex.reserve(bytes.size() * 2);
    // The bytes are taken as unsigned, since a negative `char` would give a negative index. 0xA7
    // gives the digits 10 and 7, "a7".
    for (unsigned char byte : bytes) {
        hex += digits[byte >> 4];
        hex += digits[byte & 15];
    }
    return hex;
}

int DigitOf(char c) {
    if (c >= '0' && c <= '9') return c - '0';
    if (c >= 'a' && c <= 'f') return c - 'a' + 10;
    if (c >= 'A' && c <= 'F') return c - 'A' + 10;
    return -1;
}

/// Exactly `size` bytes, or none.
std::optional<std::string> FromHex(std::string_view hex, size_t size) {
    // This also rules out an odd number of digits, so `hex[i + 1]` below stays within the text.
    if (hex.size() != size * 2) return std::nullopt;
    std::string bytes;
    for (size_t i = 0; i < hex.size(); i += 2) {
        int high = DigitOf(hex[i]), low = DigitOf(hex[i + 1]);
        if (high < 0 || low < 0) return std::nullopt;
        bytes += static_cast<char>(high << 4 | low);
    }
    return bytes;
}

std::string DigestOf(std::string_view text, const EVP_MD* kind) {
    // There is room for the longest digest; OpenSSL tells the real size, and the rest is cut off,
    // leaving 20 bytes for SHA-1.
    std::string digest(EVP_MAX_MD_SIZE, '\0');
    unsigned int size = 0;
    Check(EVP_Digest(text.data(), text.size(), Out(digest), &size, kind, nullptr), "digest");
    digest.resize(size);
    return digest;
}

/// The lengths keep the parts apart, and no UTF-8 text begins with the byte 0xFF.
std::string FileMessage(const std::string& place, const std::string& version, std::string_view text) {
    // Place "ab" with version "c" and place "a" with version "bc" would both join to "abc", but
    // their lengths "2 1" and "1 2" differ. The escape `\xFF` ends at the `u`, which is no hex
    // digit; a word beginning with a to f would be swallowed by it.
    std::string message = "\xFFupdate " + std::to_string(place.size()) + " " + std::to_string(version.size()) + " ";
    return message.append(place).append(version).append(text);
}
}

std::string Digest::Sha1Hex(std::string_view text) { return ToHex(DigestOf(text, EVP_sha1()), UpperDigits); }
std::string Digest::Md5Hex(std::string_view text) { return ToHex(DigestOf(text, EVP_md5())); }
std::string Digest::Sha256Hex(std::string_view text) { return ToHex(DigestOf(text, EVP_sha256())); }

Digest::KeyPair Digest::MakeKeyPair() {
    Key key(EVP_PKEY_Q_keygen(nullptr, nullptr, "ED25519"));
    std::string privateKey(KeySize, '\0'), publicKey(KeySize, '\0');
    // The sizes go both ways: the room in the buffer on the way in, the bytes written on the way
    // out.
    size_t privateSize = KeySize, publicSize = KeySize;
    Check(key != nullptr, "making a key pair");
    Check(EVP_PKEY_get_raw_private_key(key.get(), Out(privateKey), &privateSize), "reading the private key");
    Check(EVP_PKEY_get_raw_public_key(key.get(), Out(publicKey), &publicSize), "reading the public key");
    return {ToHex(privateKey), ToHex(publicKey)};
}

std::string Digest::Sign(const std::string& privateKey, std::string_view text) {
    std::optional<std::string> raw = FromHex(privateKey, KeySize);
    if (!raw) throw std::invalid_argument("the private key is no text of 64 hex digits");
    Key key(EVP_PKEY_new_raw_private_key(EVP_PKEY_ED25519, nullptr, In(*raw), raw->size()));
    DigestContext context(EVP_MD_CTX_new());
    std::string signature(SignatureSize, '\0');
    size_t size = signature.size();
    Check(key != nullptr, "signing");
    // No digest is named because Ed25519 does its own hashing. For the same reason the text is
    // signed in one call and not fed in parts.
    Check(EVP_DigestSignInit(context.get(), nullptr, nullptr, nullptr, key.get()), "signing");
    Check(EVP_DigestSign(context.get(), Out(signature), &size, In(text), text.size()), "signing");
    return ToHex(signature);
}

bool Digest::Verify(const std::string& publicKey, std::string_view text, const std::string& signature) {
    std::optional<std::string> rawKey = FromHex(publicKey, KeySize);
    std::optional<std::string> rawSignature = FromHex(signature, SignatureSize);
    if (!rawKey || !rawSignature) return false;
    Key key(EVP_PKEY_new_raw_public_key(EVP_PKEY_ED25519, nullptr, In(*rawKey), rawKey->size()));
    DigestContext context(EVP_MD_CTX_new());
    // The order matters: the key is tested before it is used. An error code below zero counts as a
    // wrong signature too.
    return key && EVP_DigestVerifyInit(context.get(), nullptr, nullptr, nullptr, key.get()) == 1 &&
           EVP_DigestVerify(context.get(), In(*rawSignature), rawSignature->size(), In(text), text.size()) == 1;
}

std::string Digest::SignFile(const std::string& privateKey, const std::string& place, const std::string& version,
                             std::string_view text) {
    // The version stands readable in front, because `SignedVersion` needs it to build the same
    // message again.
    return version + " " + Sign(privateKey, FileMessage(place, version, text));
}

std::string Digest::SignedVersion(const std::string& publicKey, const std::string& place, std::string_view text,
                                  const std::string& signature) {
    // The first space ends the version, so a version must not contain one: the remainder would no
    // longer be a signature of 128 digits.
    size_t space = signature.find(' ');
    if (space == std::string::npos) return "";
    std::string version = signature.substr(0, space);
    // Until `Verify` agrees, the version is only a claim, so it is not handed out before.
    return Verify(publicKey, FileMessage(place, version, text), signature.substr(space + 1)) ? version : "";
}

// A sealed text is the nonce, the encrypted bytes and the tag, one after the other.

std::string Digest::Seal(const std::string& key, std::string_view text) {
    if (key.size() != SealKeySize) throw std::invalid_argument("the key to seal with has a wrong length");
    std::string nonce = Random::SecureBytes(NonceSize);
    // GCM does not pad, so the encrypted bytes are exactly as many as those of the text.
    std::string encrypted(text.size(), '\0'), tag(TagSize, '\0');
    int size = 0;
    CipherContext context(EVP_CIPHER_CTX_new());
    Check(EVP_EncryptInit_ex(context.get(), EVP_aes_256_gcm(), nullptr, In(key), In(nonce)), "sealing");
    Check(EVP_EncryptUpdate(context.get(), Out(encrypted), &size, In(text), static_cast<int>(text.size())), "sealing");
    // This writes no more bytes in GCM but completes the tag, so it has to come before the tag is
    // read.
    Check(EVP_EncryptFinal_ex(context.get(), Out(encrypted) + size, &size), "sealing");
    Check(EVP_CIPHER_CTX_ctrl(context.get(), EVP_CTRL_GCM_GET_TAG, TagSize, Out(tag)), "sealing");
    // A text of 5 bytes becomes 12 + 5 + 16 = 33.
    return nonce + encrypted + tag;
}

std::optional<std::string> Digest::Unseal(const std::string& key, std::string_view sealed) {
    // The least length is 28, that of a sealed empty text; anything shorter would make the
    // subtraction below wrap around.
    if (key.size() != SealKeySize || sealed.size() < NonceSize + TagSize) return std::nullopt;
    std::string_view nonce = sealed.substr(0, NonceSize);
    std::string_view encrypted = sealed.substr(NonceSize, sealed.size() - NonceSize - TagSize);
    std::string tag(sealed.substr(sealed.size() - TagSize));
    std::string text(encrypted.size(), '\0');
    int size = 0;
    CipherContext context(EVP_CIPHER_CTX_new());
    // The tag has to be set before the final step, which compares it. What the update step has
    // written is unproven until then, so `text` is returned only when the whole chain succeeds.
    bool intact =
        EVP_DecryptInit_ex(context.get(), EVP_aes_256_gcm(), nullptr, In(key), In(nonce)) == 1 &&
        EVP_DecryptUpdate(context.get(), Out(text), &size, In(encrypted), static_cast<int>(encrypted.size())) == 1 &&
        EVP_CIPHER_CTX_ctrl(context.get(), EVP_CTRL_GCM_SET_TAG, TagSize, Out(tag)) == 1 &&
        EVP_DecryptFinal_ex(context.get(), Out(text) + size, &size) == 1;
    if (!intact) return std::nullopt;
    return text;
}
