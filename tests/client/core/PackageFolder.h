#pragma once

#include "engine/assets/Package.h"
#include "engine/base/Digest.h"
#include "engine/storage/Files.h"
#include "engine/storage/Settings.h"
#include "tools/pack/PackageWriter.h"

/// Writes a set of resource packages as the packing tool does.
class PackageFolder {
public:
    explicit PackageFolder(std::string path) : path(std::move(path)) {}

    /// One package with one text, and its signature when it is a script.
    static std::string Bytes(const std::string& text, const std::string& signature = "") {
        PackageWriter writer;
        writer.Add("asset.txt", text);
        if (!signature.empty()) writer.Add("asset.sig", signature);
        return writer.Write();
    }
    void Add(const std::string& package, const std::string& text, const std::string& signature = "") {
        Files::Write(path + "/" + package, Bytes(text, signature));
    }
    /// A signed template. The client trusts its key from now on, and no other.
    void AddTemplate(const std::string& package, const std::string& entry, const std::string& text) {
        static const Digest::KeyPair keys = Digest::MakeKeyPair();
        Settings::Set("scriptKey", keys.publicKey);
        PackageWriter writer;
        writer.Add(entry, text);
        writer.Add(entry + ".sig", Digest::SignFile(keys.privateKey, "1/" + package, "version1000000000001", text));
        Files::Write(path + "/" + package, writer.Write());
    }
    void AddManifest(const PackageManifest& manifest) { Files::Write(path + "/bundle", Bytes(manifest.Write())); }

    std::string path;
};
