#pragma once

#include "engine/assets/Package.h"
#include "engine/storage/Files.h"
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
    void AddManifest(const PackageManifest& manifest) { Files::Write(path + "/bundle", Bytes(manifest.Write())); }

    std::string path;
};
