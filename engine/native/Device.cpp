#include "engine/native/Device.h"

#include "engine/storage/Settings.h"

#include <sys/utsname.h>
#include <cstdlib>

Device::System Device::GetSystem() {
    std::string system = Settings::Text("system");
    return system == "android" ? System::Android : system == "ios" ? System::IOS : System::Other;
}

Device::Language Device::GetLanguage() {
    std::string language = Settings::Text("systemLanguage");
    if (language.empty())
        if (const char* set = std::getenv("LANG")) language = set;
    if (language.rfind("zh", 0) != 0) return Language::Other;
    for (const char* traditional : {"Hant", "TW", "HK", "MO"})
        if (language.find(traditional) != std::string::npos) return Language::TraditionalChinese;
    return Language::SimplifiedChinese;
}

namespace {
utsname Machine() {
    utsname machine{};
    uname(&machine);
    return machine;
}
}

std::string Device::SystemName() { return std::string(Machine().sysname) + " " + Machine().release; }
std::string Device::Model() { return Machine().machine; }
