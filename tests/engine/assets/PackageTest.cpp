/*
 * Tests archives and the manifest that lists what each archive needs. Archives are written in
 * memory by the packing tool's writer and read back by the engine's reader, so the two are checked
 * against each other; damaged ones are made by changing bytes of a good one. Failures on reading
 * are expected as an empty result and a log line, while wrong input to the writing side throws.
 * The manifest is written, read back and asked for dependencies in the order in which they can be
 * loaded.
 */
#include "engine/assets/Package.h"

#include "engine/storage/Files.h"
#include "tests/engine/storage/LogLines.h"
#include "tests/engine/storage/TemporaryFolder.h"
#include "tools/pack/PackageWriter.h"

#include <gtest/gtest.h>

#include <cstdlib>
#include <ctime>

using Names = std::vector<std::string>;

namespace {
std::string Packed(std::initializer_list<std::pair<std::string, std::string>> entries) {
    PackageWriter writer;
    // Entries are added in the order of the list, which is also the order that the reader must
    // give back.
    for (auto& [name, bytes] : entries) writer.Add(name, bytes);
    return writer.Write();
}

/// Changes the size that the archive's list of entries tells for its only entry.
std::string WithSize(std::string archive, uint32_t size) {
    // In the ZIP format this signature begins an entry in the central directory, and the unpacked
    // size stands 24 bytes after it, as four bytes with the lowest first. Only the first entry
    // found is changed.
    size_t entry = archive.find("PK\x01\x02");
    for (int i = 0; i < 4; ++i) archive[entry + 24 + i] = static_cast<char>(size >> (8 * i));
    return archive;
}
}

TEST(Package, GivesItsEntriesInOrder) {
    std::string long_(300000, 'x');
    Ref<Package> package =
        Package::FromBytes(Packed({{"z.lua", "return 1"}, {"a.sig", ""}, {"\xE5\x9B\xBE/b", long_}}), "p");
    ASSERT_TRUE(package);
    EXPECT_EQ(package->Names(), (Names{"z.lua", "a.sig", "\xE5\x9B\xBE/b"}));
    // Reading twice shows that an entry is not used up by the first time.
    for (int time = 0; time < 2; ++time) {
        EXPECT_EQ(package->Read("z.lua"), "return 1");
        EXPECT_EQ(package->Read("a.sig"), "");
        EXPECT_EQ(package->Read("\xE5\x9B\xBE/b"), long_);
    }
    // Names are case-sensitive, and a missing entry differs from an empty one such as "a.sig".
    EXPECT_EQ(package->Read("Z.lua"), std::nullopt);
}

TEST(Package, KeepsItsContentsWhileItsFileIsReplaced) {
    TemporaryFolder folder;
    std::string file = folder / "a.ab";
    Files::Write(file, Packed({{"text", "old"}}));
    Ref<Package> open = Package::Open(file);
    // The open package must keep giving the old bytes, although a new Open of the same path
    // already gives the new ones.
    Files::Write(file, Packed({{"text", "new"}}));
    EXPECT_EQ(open->Read("text"), "old");
    EXPECT_EQ(Package::Open(file)->Read("text"), "new");
}

TEST(Package, TellsWhatIsNoPackage) {
    TemporaryFolder folder;
    std::string whole = Packed({{"text", std::string(1000, 'x')}});
    // A bare closing record of a ZIP file, 22 bytes with all counts at zero: well formed, but
    // without entries. The case before it lacks its last 30 bytes and with them this record.
    std::string noEntries = "PK\x05\x06" + std::string(18, '\0');
    for (const std::string& bytes :
         {std::string(), std::string("<html>404</html>"), whole.substr(0, whole.size() - 30), noEntries}) {
        LogLines log;
        Files::Write(folder / "a.ab", bytes);
        EXPECT_FALSE(Package::Open(folder / "a.ab")) << bytes.size();
        EXPECT_TRUE(log.Has((folder / "a.ab") + " is no package: ")) << log.Text();
    }
    LogLines log;
    EXPECT_FALSE(Package::Open(folder / "missing.ab"));
    EXPECT_TRUE(log.Has("missing.ab"));
}

TEST(Package, ReadsNoDamagedOrSwollenEntry) {
    std::string text = "these bytes are too few to be packed";
    std::string whole = Packed({{"text", text}});
    std::string changed = whole;
    // So short a text is stored unpacked, which is why it can be found in the archive. One flipped
    // bit in its third letter leaves the list of entries intact but no longer fits the checksum.
    changed[whole.find(text.substr(0, 5)) + 2] ^= 1;
    // A million zero bytes pack into less than 2000, so the told size can be wrong in either
    // direction: 100 is too small, 1000001 is one too many, and 0xF0000000 is close to 4 GB.
    std::string bomb = Packed({{"text", std::string(1000000, '\0')}});
    ASSERT_LT(bomb.size(), 2000u);

    struct {
        const char* what;
        std::string archive;
    } cases[] = {{"a changed byte", changed},
                 {"more than told", WithSize(bomb, 100)},
                 {"less than told", WithSize(bomb, 1000001)},
                 {"too large", WithSize(bomb, 0xF0000000u)}};
    for (auto& [what, archive] : cases) {
        LogLines log;
        Ref<Package> package = Package::FromBytes(archive, "swollen.ab");
        // Opening reads just the list of entries, so the damage shows only when the entry is read.
        ASSERT_TRUE(package) << what;
        EXPECT_EQ(package->Read("text"), std::nullopt) << what;
        EXPECT_TRUE(log.Has("swollen.ab: cannot read text: ")) << what;
    }
}

TEST(PackageWriter, GivesTheSameBytesInEveryTimeZone) {
    auto write = [] { return Packed({{"a", std::string(5000, 'a')}, {"b", "b"}}); };
    const char* before = std::getenv("TZ");
    // Copied, because setenv may invalidate the pointer that getenv returned.
    std::string kept = before ? before : "";
    std::string first = write();
    setenv("TZ", "XYZ-9", 1);
    // Makes the C library take over the new zone, nine hours ahead of UTC. The old one is restored
    // before the checks, so other tests are not affected.
    tzset();
    std::string second = write();
    if (before) setenv("TZ", kept.c_str(), 1);
    else unsetenv("TZ");
    tzset();
    EXPECT_EQ(first, second);
    // Bytes 10 to 13 of a ZIP entry's header are time and date. Time 0 and date 0x0021, month 1
    // and day 1 of year 0, mean midnight on 1 January 1980. The length is given because the text
    // contains zero bytes.
    EXPECT_EQ(first.substr(10, 4), std::string("\0\0\x21\0", 4));  // the date of the first entry
}

TEST(PackageWriter, RefusesWhatNoPackageMayBe) {
    EXPECT_THROW(Packed({}), std::runtime_error);
    EXPECT_THROW(Packed({{"a", "1"}, {"a", "2"}}), std::runtime_error);
}

TEST(PackageManifest, ListsWhatAPackageNeeds) {
    Ref<PackageManifest> written = New<PackageManifest>();
    written->Add("panel.ab", {"atlas.ab", "font.ab"});
    written->Add("atlas.ab", {"shared/base.ab", "pictures.ab"});
    written->Add("font.ab", {"shared/base.ab"});
    // These two need each other, and the first also names itself, so the walk must cope with
    // circles.
    written->Add("left.ab", {"right.ab", "left.ab"});
    written->Add("right.ab", {"left.ab", "font.ab"});
    written->Add("alone.ab", {});
    Ref<PackageManifest> manifest = PackageManifest::Read(written->Write(), "res");
    ASSERT_TRUE(manifest);
    EXPECT_EQ(manifest->Write(), written->Write());
    EXPECT_EQ(manifest->Packages(), (Names{"alone.ab", "atlas.ab", "font.ab", "left.ab", "panel.ab", "right.ab"}));

    // What a package needs comes before it, each name once, and the package asked for is left out.
    // For "left.ab" the walk enters "right.ab", skips "left.ab" as already visited, and goes on to
    // "font.ab", whose "shared/base.ab" therefore comes first.
    struct {
        const char* package;
        Names needs;
    } cases[] = {{"panel.ab", {"shared/base.ab", "pictures.ab", "atlas.ab", "font.ab"}},
                 {"left.ab", {"shared/base.ab", "font.ab", "right.ab"}},
                 {"right.ab", {"left.ab", "shared/base.ab", "font.ab"}},
                 {"alone.ab", {}},
                 {"shared/base.ab", {}},
                 {"missing.ab", {}}};
    for (auto& [package, needs] : cases) EXPECT_EQ(manifest->Dependencies(package), needs) << package;
}

TEST(PackageManifest, FollowsAnyDepth) {
    std::string text = "packages 1\r\n";
    // One chain in which 0 needs 1, 1 needs 2 and so on up to 200000. A walk that calls itself at
    // each level could run out of stack here. The deepest name comes first in the result.
    for (int i = 0; i < 200000; ++i) text += std::to_string(i) + "\t" + std::to_string(i + 1) + "\r\n";
    Names needs = PackageManifest::Read(text, "res")->Dependencies("0");
    ASSERT_EQ(needs.size(), 200000u);
    EXPECT_EQ(needs.front(), "200000");
    EXPECT_EQ(needs.back(), "1");
}

TEST(PackageManifest, TakesNoNamesOutsideOfItsFolder) {
    LogLines log;
    Ref<PackageManifest> manifest =
        PackageManifest::Read("packages 1\na.ab\t../../key\n/etc/b.ab\n\tc.ab\nd.ab\te.ab\n", "res");
    EXPECT_EQ(manifest->Packages(), Names{"d.ab"});
    EXPECT_TRUE(log.Has("res: line 2 "));
    EXPECT_THROW(manifest->Add("f.ab", {"../g.ab"}), std::invalid_argument);
    EXPECT_FALSE(PackageManifest::Read("<html>404</html>", "res"));
    EXPECT_FALSE(PackageManifest::Read("", "res"));
}
