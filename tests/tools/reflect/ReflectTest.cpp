#include "engine/storage/Files.h"

#include <gtest/gtest.h>

#include <cstdlib>
#include <filesystem>

namespace {
/// Runs the tool, which is built beside the tests, on a client of one class.
class ReflectTest : public testing::Test {
public:
    ReflectTest() {
        root = (std::filesystem::temp_directory_path() / "reflect-XXXXXX").string();
        root = std::string(mkdtemp(root.data())) + "/";
    }
    ~ReflectTest() override { std::filesystem::remove_all(root); }

    /// What the tool refuses; empty when it succeeds.
    std::string Refusal(const std::string& members, const std::string& source) {
        Files::Write(root + "client/Lamp.h",
                     "#define NOT_FOR_SCRIPTS __attribute__((annotate(\"not-for-scripts\")))\n"
                     "class Object {};\nclass Lamp : public Object { " +
                         members + " };\n");
        Files::Write(root + "client/Lamp.cpp", source);
        Files::Write(root + "chunks", "./tables.cpp client/Lamp.h");
        Files::Write(root + "sources", "client/Lamp.cpp ./woven.cpp");
        std::string tool =
            "'" + (std::filesystem::canonical("/proc/self/exe").parent_path() / "reflect").string() + "'";
        std::string command = "cd '" + root + "' && (" + tool + " tables \"$PWD/\" chunks ./methods && " + tool +
                              " weave \"$PWD/\" methods sources) 2>errors";
        return std::system(command.c_str()) == 0 ? "" : "refused: " + Files::Read(root + "errors").value_or("");
    }

    std::string root;
};
}

TEST_F(ReflectTest, RefusesAMethodThatScriptsCouldNotReplace) {
    struct {
        const char* members;
        const char* source;
        const char* told;
    } cases[] = {
        {"int Glow();", "int Lamp::Glow() { return 1; }", nullptr},
        {"int Glow() { return 1; }", "", "client/Lamp.h:3: error: Lamp::Glow has its body in the header"},
        {"NOT_FOR_SCRIPTS int Glow() { return 1; }", "", nullptr},
        {"void Glow(int* power);", "void Lamp::Glow(int* power) {}", "Lamp::Glow takes or returns a type"},
        {"NOT_FOR_SCRIPTS void Glow(int* power);", "void Lamp::Glow(int* power) {}", nullptr},
        {"void Glow(int power); void Glow(bool on);", "void Lamp::Glow(int power) {}", "a body for Lamp::Glow"},
    };
    for (auto& [members, source, told] : cases) {
        SCOPED_TRACE(members);
        std::string refusal = Refusal(members, source);
        if (told) EXPECT_NE(refusal.find(told), std::string::npos) << refusal;
        else EXPECT_EQ(refusal, "");
    }
}
