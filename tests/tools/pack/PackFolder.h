/*
 * Runs the content packer for tests and catches what it prints. The constructor writes settings
 * and one atlas, so a test can pack at once or add files with Put first. Pack leaves its verdict
 * in sound and its ordinary output in told, both replaced by the next Pack.
 */
#pragma once

#include "engine/storage/Files.h"
#include "tests/GameTest.h"
#include "tools/pack/AppContent.h"

#include <map>

/// A small content folder that the test writes, and where it is packed to.
class PackFolder : public GameTest {
public:
    PackFolder() {
        Put("settings.json", "{\"packageVersion\": 1}");
        Put("art/sprites.art",
            "public: atlas\n    card: panel size=40x40\n    \"shezhi (17)\": plate text=17\n    破防+: plate "
            "text=破\n");
    }

    void Put(const std::string& file, const std::string& text) { Files::Write(content + "/" + file, text); }
    /// What was told about broken files.
    std::string Pack(const std::string& to, const std::string& scriptKey = "") {
        testing::internal::CaptureStdout();
        testing::internal::CaptureStderr();
        sound = AppContent(content, to, scriptKey, cache).Pack();
        told = testing::internal::GetCapturedStdout();
        return testing::internal::GetCapturedStderr();
    }
    static std::map<std::string, std::string> All(const std::string& folder) {
        std::map<std::string, std::string> files;
        // Leaves out paths that begin with a dot; a dot file inside a subfolder is still read.
        for (const std::string& file : Files::List(folder, Files::Depth::WholeTree))
            if (file[0] != '.') files[file] = *Files::Read(folder + "/" + file);
        return files;
    }

    // Pack hands cache over as it stands, so a test sets it before packing.
    std::string content = storage + "/content", out = storage + "/out", cache, told;
    bool sound = false;
};
