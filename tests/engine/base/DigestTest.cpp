/*
 * Checks digests against published values, then signatures, signed files and sealed texts. Signing
 * is tested with one fixed key pair and otherwise with fresh pairs, so those tests compare
 * outcomes and not bytes. The refusals are told in different ways: Verify returns false,
 * SignedVersion an empty string and Unseal nullopt, while Sign throws when its key is empty.
 */
#include "engine/base/Digest.h"

#include "engine/base/Text.h"

#include <gtest/gtest.h>

#include <stdexcept>

TEST(Digest, GivesTheKnownDigests) {
    // Callers that compare the text must mind the case: SHA-1 comes in capitals, the MD5 and
    // SHA-256 below in small letters.
    EXPECT_EQ(Digest::Sha1Hex("abc"), "A9993E364706816ABA3E25717850C26C9CD0D89D");
    EXPECT_EQ(Digest::Md5Hex("abc"), "900150983cd24fb0d6963f7d28e17f72");
    EXPECT_EQ(Digest::Md5Hex({}), "d41d8cd98f00b204e9800998ecf8427e");
    EXPECT_EQ(Digest::Sha256Hex("abc"), "ba7816bf8f01cfea414140de5dae2223b00361a396177a9cb410ff61f20015ad");
}

// The second test vector of RFC 8032.
TEST(Digest, SignsAsTheStandardSays) {
    const std::string privateKey = "4cc0bbe6d2fb48242cf0f6ae9e468999c0b87fd57e9eccb90b6ea340e32da108";
    const std::string publicKey = "3d4017c3e843895a92b70aa74d1b7ebc9c982ccf2ec4968cc0cd55f12af4660c";
    const std::string signature =
        "92a009a9f0d4cab8720e820b5f642540a2b27b5416503f8fb3762223ebdb69da"
        "085ac1e43e15996e458f3613d0f11d8c387b2eaeb4302aeeb00d291612bb0c00";
    // Ed25519 uses no chance in signing, so the same key and text give the same signature each
    // time and it can be compared as a whole.
    EXPECT_EQ(Digest::Sign(privateKey, "\x72"), signature);
    EXPECT_TRUE(Digest::Verify(publicKey, "\x72", signature));
}

TEST(Digest, RefusesWhatWasNotSigned) {
    Digest::KeyPair keys = Digest::MakeKeyPair(), others = Digest::MakeKeyPair();
    std::string signature = Digest::Sign(keys.privateKey, "text");
    std::string changed = signature;
    // Swaps one hex digit for another, so the signature keeps its length and stays readable as
    // hex.
    changed[0] = changed[0] == '0' ? '1' : '0';
    EXPECT_TRUE(Digest::Verify(keys.publicKey, "text", signature));
    EXPECT_TRUE(Digest::Verify(keys.publicKey, {}, Digest::Sign(keys.privateKey, {})));

    struct {
        // One thing is wrong in each row: the text's case, a digit, an empty signature, one byte
        // too few, 128 characters that are no hex, another pair's key, an empty key, and a key of
        // the right length that belongs to nobody here.
        std::string key, text, signature;
    } cases[] = {{keys.publicKey, "Text", signature},
                 {keys.publicKey, "text", changed},
                 {keys.publicKey, "text", ""},
                 {keys.publicKey, "text", signature.substr(2)},
                 {keys.publicKey, "text", std::string(128, 'x')},
                 {others.publicKey, "text", signature},
                 {"", "text", signature},
                 {std::string(64, 'f'), "text", signature}};
    for (auto& [key, text, given] : cases) EXPECT_FALSE(Digest::Verify(key, text, given)) << key << " " << given;
    EXPECT_THROW(Digest::Sign("", "text"), std::invalid_argument);
}

TEST(Digest, TiesAFileToItsPlaceAndVersion) {
    Digest::KeyPair keys = Digest::MakeKeyPair();
    const std::string place = "1/hotfix/a.ab", version = "version1000000000012", text = "return 1";
    // The signature carries the version as readable text, which is why the cases below can alter
    // it with Text::Replace.
    const std::string signature = Digest::SignFile(keys.privateKey, place, version, text);
    auto signedVersion = [&](const std::string& asPlace, const std::string& asText, const std::string& by) {
        return Digest::SignedVersion(keys.publicKey, asPlace, asText, by);
    };
    EXPECT_EQ(signedVersion(place, text, signature), version);
    EXPECT_EQ(signedVersion("2/hotfix/a.ab", text, signature), "");
    EXPECT_EQ(signedVersion(place, "return 2", signature), "");
    EXPECT_EQ(signedVersion(place, text, Text::Replace(signature, "0012", "0013")), "");
    // Moves "version1" from the version to the end of the place. Joined without a border the two
    // would read the same as before, so what is signed has to keep them apart.
    EXPECT_EQ(signedVersion(place + "version1", text, Text::Replace(signature, "version1", "")), "");
    // A signature of the text alone, put into the same form, must not pass for one that covers
    // place and version.
    EXPECT_EQ(signedVersion(place, text, version + " " + Digest::Sign(keys.privateKey, text)), "");
    EXPECT_EQ(signedVersion(place, text, ""), "");
}

TEST(Digest, OpensWhatItSealed) {
    std::string key(Digest::SealKeySize, 'k'), other(Digest::SealKeySize, 'o');
    for (std::string text : {"", "a password"}) {
        std::string sealed = Digest::Seal(key, text);
        EXPECT_EQ(Digest::Unseal(key, sealed), text);
        // Sealing the same text twice gives different bytes, so sealed texts can't be compared to
        // see whether their contents are equal.
        EXPECT_NE(Digest::Seal(key, text), sealed);
        EXPECT_EQ(Digest::Unseal(other, sealed), std::nullopt);
        // Flips the lowest bit of each byte in turn and also cuts the text off before it. Every
        // byte therefore counts, and at i = 0 the cut leaves an empty string, which is refused
        // too.
        for (size_t i = 0; i < sealed.size(); ++i) {
            std::string changed = sealed;
            changed[i] ^= 1;
            EXPECT_EQ(Digest::Unseal(key, changed), std::nullopt) << i;
            EXPECT_EQ(Digest::Unseal(key, sealed.substr(0, i)), std::nullopt) << i;
        }
    }
}
