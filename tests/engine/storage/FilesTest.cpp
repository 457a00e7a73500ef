/*
 * Tries the file functions on real temporary folders: contents, failures, listing, path checks and
 * lookup without regard to case. Behind many of the checks stands one rule, that Write replaces a
 * file as a whole, so a reader finds the old bytes or the new ones and never a mixture. Two tests
 * use a second process, one killed while writing and one writing at the same time, to put that
 * rule to the proof.
 */
#include "engine/storage/Files.h"

#include "tests/engine/storage/KilledWriter.h"
#include "tests/engine/storage/LogLines.h"
#include "tests/engine/storage/TemporaryFolder.h"

#include <gtest/gtest.h>

#include <sys/stat.h>

using Names = std::vector<std::string>;

TEST(Files, KeepsBytesAndMakesFolders) {
    TemporaryFolder folder;
    // The length is given because the text holds a zero byte, where a plain literal would end.
    std::string bytes("a\0b\r\n\xFF", 6);
    ASSERT_TRUE(Files::Write(folder / "x/y//file", bytes));
    EXPECT_EQ(Files::Read(folder / "/x/y/file"), bytes);
    EXPECT_EQ(Files::Size(folder / "x/y/file"), 6);
    ASSERT_TRUE(Files::Write(folder / "x/y/file", ""));
    EXPECT_EQ(Files::Read(folder / "x/y/file"), "");
    EXPECT_TRUE(Files::Remove(folder / "x/y/file"));
    // A file that is already gone counts as removed. A missing file differs from an empty one:
    // Read gives no value instead of "", and Size gives -1 instead of 0.
    EXPECT_TRUE(Files::Remove(folder / "x/y/file"));
    EXPECT_EQ(Files::Read(folder / "x/y/file"), std::nullopt);
    EXPECT_EQ(Files::Size(folder / "x/y/file"), -1);
    EXPECT_TRUE(Files::Exists(folder / "x/y"));
    EXPECT_TRUE(Files::RemoveTree(folder / "x"));
    EXPECT_FALSE(Files::Exists(folder / "x"));
}

TEST(Files, FailuresAreToldAndLeaveTheOldFile) {
    TemporaryFolder folder;
    LogLines log;
    Files::Write(folder / "file", "old");
    Files::MakeFolders(folder / "taken");
    // The path needs a folder where a file already stands, and the next write aims at a folder, so
    // both must fail and name the path in the log.
    EXPECT_FALSE(Files::Write(folder / "file/below", "new"));
    EXPECT_TRUE(log.Has(folder / "file"));
    EXPECT_FALSE(Files::Write(folder / "taken", "new"));
    EXPECT_TRUE(log.Has(folder / "taken"));
    EXPECT_FALSE(Files::Remove(folder / "taken"));
    EXPECT_EQ(Files::Read(folder / "taken"), std::nullopt);
    EXPECT_FALSE(Files::RemoveTree("/"));
    EXPECT_FALSE(Files::RemoveTree(""));
    EXPECT_EQ(Files::Read(folder / "file"), "old");
    // Counts what is really in the folder: "file" and "taken", with no half-written remains of the
    // failed writes.
    EXPECT_EQ(std::distance(std::filesystem::directory_iterator(folder.Path()), {}), 2);
}

TEST(Files, AKilledWriterLeavesWholeFiles) {
    TemporaryFolder folder;
    std::string file = folder / "file";
    // Each write is 1 MiB of a single letter that changes from one write to the next, such as b
    // for 27. A file mixed from two writes would hold two letters, and a partial one would be too
    // short.
    auto content = [](int i) { return std::string(1 << 20, static_cast<char>('a' + i % 26)); };
    for (int round = 1; round <= 5; ++round) {
        ASSERT_GE(RunUntilKilled(round, [&](int i) { Files::Write(file, content(i)); }), round);
        std::string found = Files::Read(file).value_or("");
        ASSERT_EQ(found.size(), 1u << 20);
        EXPECT_EQ(found.find_first_not_of(found[0]), std::string::npos);
    }
    // Nothing of the killed writers is seen or gets in the way.
    EXPECT_EQ(Files::List(folder.Path(), Files::Depth::OneFolder), Names{"file"});
    ASSERT_TRUE(Files::Write(file, "short"));
    EXPECT_EQ(Files::Read(file), "short");
    // Counted on the disk itself and not by List: after one more successful write, nothing of the
    // killed ones takes up room.
    EXPECT_EQ(std::distance(std::filesystem::directory_iterator(folder.Path()), {}), 1);
}

TEST(Files, WritersOfOneFileDoNotMixTheirBytes) {
    TemporaryFolder folder;
    std::string file = folder / "file";
    pid_t other = fork();
    // The child leaves by _exit, so it neither goes on with the other tests nor runs the
    // destructor of the folder that the parent is still using.
    if (other == 0) {
        for (int i = 0; i < 100; ++i) Files::Write(file, std::string(100000, 'a'));
        _exit(0);
    }
    for (int i = 0; i < 100; ++i) {
        // The two writers differ in letter and in length, so mixed bytes show up as well as a tail
        // left from the longer text.
        ASSERT_TRUE(Files::Write(file, std::string(50000, 'b')));
        std::string found = Files::Read(file).value_or("");
        ASSERT_TRUE(found == std::string(100000, 'a') || found == std::string(50000, 'b')) << found.size();
    }
    int status = -1;
    waitpid(other, &status, 0);
    EXPECT_EQ(status, 0);
}

TEST(Files, PrivateFilesAreClosedToOthers) {
    TemporaryFolder folder;
    struct stat status;
    // The file exists with ordinary rights first: writing it for the owner only must narrow them
    // and not take over those of the old file.
    Files::Write(folder / "file", "open to all");
    ASSERT_TRUE(Files::Write(folder / "file", "secret", Files::Readers::OwnerOnly));
    ASSERT_EQ(stat((folder / "file").c_str(), &status), 0);
    EXPECT_EQ(status.st_mode & 0777, 0600u);
}

TEST(Files, ListsByPathInOrder) {
    TemporaryFolder folder;
    for (const char* name : {"b", "a/z", "a/B/c", "a.txt"}) Files::Write(folder / name, "");
    // The link leads back to the top, so a listing that followed it would go round in circles.
    std::filesystem::create_directory_symlink(folder.Path(), folder / "a/again");
    // The order is that of the bytes in the whole path: "a.txt" comes before "a/B/c" because a dot
    // sorts before a slash, and capital B before small z.
    EXPECT_EQ(Files::List(folder.Path(), Files::Depth::WholeTree), (Names{"a.txt", "a/B/c", "a/z", "b"}));
    EXPECT_EQ(Files::List(folder / "/", Files::Depth::OneFolder), (Names{"a.txt", "b"}));
    EXPECT_EQ(Files::List(folder / "missing", Files::Depth::WholeTree), Names{});
}

TEST(Files, TellsUnsafePaths) {
    using namespace std::string_view_literals;
    // Dots are refused only where a whole part of the path is "..", so "..a", "b.." and "..." may
    // pass.
    for (std::string_view safe : {"a", "a/b.ab", "a//b", "./a", "..a/b..", "a/...", "\xE5\x9B\xBE/a"})
        EXPECT_TRUE(Files::IsSafeRelative(safe)) << safe;
    // The sv suffix keeps the full length of "a\0/b"; as a plain literal it would end at the zero
    // byte and be tested as "a". Backslashes separate parts just as slashes do, and a drive letter
    // is refused even without one.
    for (std::string_view unsafe : {""sv, "/a"sv, "\\a"sv, "\\\\host\\a"sv, "C:\\a"sv, "c:a"sv, ".."sv, "../a"sv,
                                    "a/../b"sv, "a/.."sv, "a\\..\\b"sv, "a/..\\b"sv, "a\0/b"sv})
        EXPECT_FALSE(Files::IsSafeRelative(unsafe)) << unsafe;
}

TEST(Files, FindsWhateverTheLetterCase) {
    TemporaryFolder folder;
    // Each file holds its own name as content, so reading the path that was found tells which file
    // it is. Twin and twin need a file system that tells cases apart; an exact match goes before
    // one that differs in case.
    for (const char* name : {"UI/HeroPanel/Title.png", "ui.txt", "Twin", "twin"}) Files::Write(folder / name, name);
    struct {
        const char* asked;
        const char* found;
    } cases[] = {{"ui/heropanel/title.PNG", "UI/HeroPanel/Title.png"},
                 {"UI//heroPanel/./title.png", "UI/HeroPanel/Title.png"},
                 {"UI/HeroPanel/Title.png", "UI/HeroPanel/Title.png"},
                 {"twin", "twin"},
                 {"Twin", "Twin"},
                 {"ui/heropanel", nullptr},
                 {"../" /* never leaves the root */, nullptr},
                 {"missing", nullptr}};
    for (auto& [asked, found] : cases) {
        std::optional<std::string> path = Files::FindIgnoringCase(folder.Path(), asked);
        EXPECT_EQ(path ? Files::Read(*path) : std::nullopt, found ? std::optional<std::string>(found) : std::nullopt)
            << asked;
    }

    // The names of a folder are remembered from the lookups above. The new file is found by its
    // exact name at once, but in another case only after ForgetNames.
    Files::Write(folder / "Late", "");
    EXPECT_TRUE(Files::FindIgnoringCase(folder.Path(), "Late"));
    EXPECT_FALSE(Files::FindIgnoringCase(folder.Path(), "late"));
    Files::ForgetNames();
    EXPECT_TRUE(Files::FindIgnoringCase(folder.Path(), "late"));
}
