/*
 * Runs the reflect tool on small headers and sources written to a temporary folder, and checks
 * either what it refuses or what it makes of the source. The fixture gives each test its own
 * folder. Refusal writes a header with a Lamp class and hands over to Run, which writes the lists
 * that the tool reads and runs its three steps in a shell. Both return an empty string on success
 * and the tool's errors otherwise. The later tests write their own headers first and call Run
 * directly.
 */
#include "engine/storage/Files.h"

#include <gtest/gtest.h>

#include <cstdlib>
#include <filesystem>

namespace {
/// Runs the tool, which is built beside the tests, on a client of one class.
class ReflectTest : public testing::Test {
public:
    ReflectTest() {
        // The spaces in the name put the quoting of paths to the test as well. mkdtemp replaces
        // the six X in place, so it needs a writable buffer.
        root = (std::filesystem::temp_directory_path() / "a folder XXXXXX").string();
        root = std::string(mkdtemp(root.data())) + "/";
    }
    ~ReflectTest() override { std::filesystem::remove_all(root); }

    /// What the tool refuses; empty when it succeeds.
    std::string Refusal(const std::string& members, const std::string& source) {
        Files::Write(root + "client/Lamp.h",
                     "#define NOT_FOR_SCRIPTS __attribute__((annotate(\"not-for-scripts\")))\n"
                     "class Object {};\nclass Lamp : public Object { " +
                         members + " };\n");
        return Run("client/Lamp.h", source);
    }

    std::string Run(const std::string& headers, const std::string& source) {
        Files::Write(root + "client/Lamp.cpp", source);
        Files::Write(root + "chunks", "tables.cpp " + headers);
        Files::Write(root + "sources", "client/Lamp.cpp");
        std::string tool =
            "'" + (std::filesystem::canonical("/proc/self/exe").parent_path() / "reflect").string() + "'";
        // Joined by &&, the steps end at the first that fails, and its exit code decides the
        // result. The redirection comes after the cd, so the errors land in the test's folder.
        std::string command =
            "cd '" + root + "' && (" + tool + " tables \"$PWD/\" chunks ./tables ./methods ./names && " + tool +
            " weave \"$PWD/\" methods names sources ./woven && " + tool + " split woven out) 2>errors";
        return std::system(command.c_str()) == 0 ? "" : "refused: " + Files::Read(root + "errors").value_or("");
    }

    std::string root;
};
}

TEST_F(ReflectTest, RefusesAMethodThatScriptsCouldNotReplace) {
    // A null `told` marks members that the tool must accept; otherwise it is a part of the
    // expected message.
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

TEST_F(ReflectTest, ASourceGetsOnlyTheNamesOfARegistryThatItUses) {
    Files::Write(root + "client/Codes.h",
                 "class __attribute__((annotate(\"registry:\"))) Codes {\npublic:\n"
                 "    static constexpr int ON = 5;\n    static constexpr int OFF = -6;\n"
                 "    static constexpr double HALF = 0.5;\n    static const int ELSEWHERE;\n};\n");
    Files::Write(root + "client/Colour.h",
                 "enum class __attribute__((annotate(\"registry:\"))) Colour : int { Red = 3, Blue };\n");
    Files::Write(root + "client/House.h",
                 "class Lamp {};\nclass __attribute__((annotate(\"registry:Home()\"))) House {\npublic:\n"
                 "    Lamp lamp;\n    int door;\n    int Rooms();\n    void Paint(int wall);\n};\nHouse& Home();\n");
    // Returns what follows the line ending in Lamp.cpp", whose last 10 characters, with the line
    // break, are skipped.
    auto woven = [&](const std::string& header, const std::string& code) {
        EXPECT_EQ(Run("client/Codes.h client/Colour.h client/House.h",
                      "#include \"client/" + header + ".h\"\n" + code + "\n"),
                  "");
        std::string text = Files::Read(root + "out/client/Lamp.cpp").value_or("");
        return text.substr(text.find("Lamp.cpp\"\n") + 10);
    };
    const std::string codes = "#include \"client/Codes.h\"\n", house = "#include \"client/House.h\"\n";
    // The include leaves an empty line behind, so the code below keeps its line number. The name
    // in the comment stays as it is.
    EXPECT_EQ(woven("Codes", "int a = Codes::ON + Codes::OFF;  // Codes::ON"),
              "\nint a = int(5) + int(-6);  // Codes::ON\n");
    EXPECT_EQ(woven("Colour", "Colour a = Colour::Blue;"), "\nColour a = Colour(4);\n");
    // The declarations take the place of the include on one line, again without moving the code
    // below.
    EXPECT_EQ(woven("House", "int a = Home().door + Home().Rooms();"),
              "int& House_door();int House_Rooms();\nint a = House_door() + House_Rooms();\n");
    EXPECT_EQ(woven("House", "Lamp a = Home().lamp;"), "class Lamp; Lamp& House_lamp();\nLamp a = House_lamp();\n");
    // What takes more than a name keeps the header.
    for (const char* code : {"Codes a;", "int a = Codes::DIM;", "double a = Codes::HALF;", "int a = Codes::ELSEWHERE;"})
        EXPECT_EQ(woven("Codes", code), codes + code + "\n");
    for (const char* code : {"House& a = Home();", "int a = (Home().Paint(1), Home().door);", "House* a;"})
        EXPECT_EQ(woven("House", code), house + code + "\n");
}

TEST_F(ReflectTest, RefusesATemplateWithAnUnknownConstant) {
    for (const char* id : {"Mail", "Male"}) {
        Files::Write(root + "client/Panel.h",
                     "enum class Id : int { Mail = 3 };\nclass Object {};\n"
                     "class Panel : public Object { public: Id panelId; };\n"
                     "class __attribute__((annotate(\"template:UI/Mail|panelId=" +
                         std::string(id) + "\"))) MailPanel : public Panel {};\n");
        // Comparing with a std::string compares the letters, not the addresses of two literals.
        EXPECT_EQ(Run("client/Panel.h", ""),
                  id == std::string("Mail") ? "" : "refused: client/Panel.h: error: Id has no Male\n");
    }
}
