#pragma once

#include <string>

/// The addresses of the update server.
class UrlTool {
public:
    // The deployment's settings tell both; they end in "/".
    static std::string cdnUrl;
    static std::string overseaUrl;

    /// The folder of this platform.
    static std::string GetPackageUrl();
    /// The folder of this package version's updates.
    static std::string GetUpdateUrl();
    /// Where a set lies in the platform's folder; the main set has no tag.
    static std::string GetSetFolder(std::string tag);
};
