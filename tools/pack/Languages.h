#pragma once

#include <map>
#include <memory>
#include <mutex>
#include <string>
#include <string_view>

enum class Language { Simplified, English, Traditional };

/// Makes Traditional Chinese of Simplified: OpenCC first, then the game's own corrections.
class TraditionalChinese {
public:
    /// A line of `corrections` is "what OpenCC writes | what the game says". Throws `ContentError` for another one.
    void ReadCorrections(std::string_view corrections, const std::string& file);
    /// May be called on several threads.
    std::string From(const std::string& simplified) const;

private:
    struct Converter;
    std::map<std::string, std::string> corrections_;
    mutable std::once_flag loaded_;  // most runs convert nothing, and the dictionaries take their time
    mutable std::shared_ptr<Converter> converter_;
};
