/*
 * Checks the store that keeps texts by key in a database file: over several runs, after a kill, on
 * full, read-only or damaged storage, and with several processes at once. The store is shared by
 * the whole process and must be opened before use. Limits and user rights are changed only in
 * forked children, which open the file themselves and report by their exit status, since a failed
 * expectation there would not reach the parent.
 */
#include "engine/storage/KeyValueStore.h"

#include "engine/storage/Files.h"
#include "tests/engine/storage/KilledWriter.h"
#include "tests/engine/storage/LogLines.h"
#include "tests/engine/storage/TemporaryFolder.h"

#include <gtest/gtest.h>

#include <sys/resource.h>
#include <sys/stat.h>

using Names = std::vector<std::string>;

class KeyValueStoreTest : public testing::Test {
protected:
    // Also closes the store when an ASSERT has left the test early, and does so before the folder
    // is destroyed.
    ~KeyValueStoreTest() override { KeyValueStore::Close(); }

    TemporaryFolder folder;
    // The folder "player" does not exist yet, so opening the store has to make it.
    std::string file = folder / "player/texts.db";
};

TEST_F(KeyValueStoreTest, KeepsTextsOverRuns) {
    std::string odd("a'\"\0\n\xE5\x9B\xBE", 8);
    ASSERT_TRUE(KeyValueStore::Open(file));
    EXPECT_EQ(KeyValueStore::Get("lastVersion"), "");
    EXPECT_TRUE(KeyValueStore::Set("lastVersion", "6"));
    EXPECT_TRUE(KeyValueStore::Set("lastVersion", "7"));
    EXPECT_TRUE(KeyValueStore::Set(odd, odd));
    EXPECT_TRUE(KeyValueStore::Set("emptied", "x"));
    EXPECT_TRUE(KeyValueStore::Set("emptied", ""));
    EXPECT_TRUE(KeyValueStore::Set("removed", "x"));
    EXPECT_TRUE(KeyValueStore::Remove("removed"));
    EXPECT_EQ(KeyValueStore::Get("lastVersion"), "7");

    // Opened again without a Close in between; everything set so far must still be found.
    ASSERT_TRUE(KeyValueStore::Open(file));
    EXPECT_EQ(KeyValueStore::Get("lastVersion"), "7");
    EXPECT_EQ(KeyValueStore::Get("LASTVERSION"), "");
    EXPECT_EQ(KeyValueStore::Get(odd), odd);
    // Get gives "" both for an emptied text and for a missing one; only Keys tells them apart.
    // "emptied" is still listed, while "removed" is not.
    EXPECT_EQ(KeyValueStore::Keys(), (Names{odd, "emptied", "lastVersion"}));

    // Looks at each file in the folder, so any that the database keeps beside its main one must be
    // private as well.
    for (const std::string& name : Files::List(folder / "player", Files::Depth::OneFolder)) {
        struct stat about;
        ASSERT_EQ(stat((folder / "player/" + name).c_str(), &about), 0);
        EXPECT_EQ(about.st_mode & 0777, 0600u) << name;
    }

    KeyValueStore::Close();
    // Use without an open store is a mistake of the caller and throws, where a missing key would
    // just give "".
    EXPECT_THROW(KeyValueStore::Get("lastVersion"), std::logic_error);
}

TEST_F(KeyValueStoreTest, AKilledProgramLosesNothingItSet) {
    constexpr int perRound = 100;
    for (int round = 0; round < 5; ++round) {
        std::string name = std::to_string(round) + ":";
        // The child opens the store in its first step, so no open database is carried over the
        // fork. The rounds run at least 100, 107, 114, 121 and 128 steps, and the round's number
        // in the key keeps their texts apart.
        int done = RunUntilKilled(perRound + round * 7, [&](int i) {
            if (i == 0) KeyValueStore::Open(file);
            if (!KeyValueStore::Set(name + std::to_string(i), std::string(1000, 'x') + std::to_string(i))) _exit(1);
        });
        ASSERT_GE(done, perRound);
        LogLines log;
        ASSERT_TRUE(KeyValueStore::Open(file));
        // Coming back after a kill is ordinary business: nothing may be logged as damage.
        EXPECT_EQ(log.Text(), "");
        // Every Set that returned before the kill must be found again; the one that was cut off is
        // not asked for.
        for (int i = 0; i < done; ++i)
            ASSERT_EQ(KeyValueStore::Get(name + std::to_string(i)), std::string(1000, 'x') + std::to_string(i));
        KeyValueStore::Close();
    }
}

TEST_F(KeyValueStoreTest, AFullDeviceKeepsWhatItHas) {
    LogLines log;
    KeyValueStore::Open(file);
    KeyValueStore::Set("language", "2");
    KeyValueStore::Close();
    pid_t player = fork();
    if (player == 0) {
        const rlimit full{0, 0};  // no file grows any more
        // Writing beyond the size limit raises this signal, which would end the process; once
        // ignored, the write fails with an error that Set can report.
        signal(SIGXFSZ, SIG_IGN);
        setrlimit(RLIMIT_FSIZE, &full);
        // A refused Set must leave the old value in place for the running program too, and not
        // only on the disk.
        bool fine = KeyValueStore::Open(file) && KeyValueStore::Get("language") == "2" &&
                    !KeyValueStore::Set("language", "1") && KeyValueStore::Get("language") == "2";
        _exit(fine ? 0 : 1);
    }
    int status = -1;
    waitpid(player, &status, 0);
    EXPECT_EQ(status, 0);
    ASSERT_TRUE(KeyValueStore::Open(file));
    EXPECT_EQ(KeyValueStore::Get("language"), "2");
}

TEST_F(KeyValueStoreTest, OfSeveralTextsTheDeviceTakesAllOrNone) {
    pid_t player = fork();
    if (player == 0) {
        LogLines log;
        // The 100 texts come to 200,000 bytes, so they cannot fit into 100,000. Nothing of them
        // may stay, and the two short ones must find room afterwards, which they could not if the
        // failed attempt went on filling the file.
        const rlimit nearlyFull{100'000, 100'000};  // room for some of them
        signal(SIGXFSZ, SIG_IGN);
        setrlimit(RLIMIT_FSIZE, &nearlyFull);
        std::map<std::string, std::string> texts;
        for (int i = 0; i < 100; ++i) texts[std::to_string(i)] = std::string(2000, 'x');
        bool fine = KeyValueStore::Open(file) && !KeyValueStore::Set(texts) && KeyValueStore::Keys().empty() &&
                    KeyValueStore::Set({{"1", "a"}, {"2", "b"}}) && KeyValueStore::Keys() == Names{"1", "2"};
        _exit(fine ? 0 : 1);
    }
    int status = -1;
    waitpid(player, &status, 0);
    EXPECT_EQ(status, 0);
}

/// The last run may have ended well, or suddenly and left its last writes in their log.
TEST_F(KeyValueStoreTest, AReadOnlyDiskKeepsWhatItHas) {
    LogLines log;
    for (bool killed : {false, true}) {
        auto write = [&](int step) {
            if (step == 0) KeyValueStore::Open(file);
            KeyValueStore::Set("language", killed ? "2" : "1");
        };
        // In the second round the writer is killed and cannot close the store, so the newest text
        // "2" may lie in the log beside the file, over the "1" of the first round.
        if (killed) RunUntilKilled(1, write);
        else write(0);
        KeyValueStore::Close();
        pid_t player = fork();
        if (player == 0) {
            for (const std::string& name : Files::List(folder / "player", Files::Depth::OneFolder))
                chmod((folder / "player/" + name).c_str(), 0444);
            chmod((folder / "player").c_str(), 0555);
            chmod(folder.Path().c_str(), 0755);
            // Permission bits do not stop the administrator, so the child gives up those rights
            // first. For this the temporary folder was opened to other users above; otherwise the
            // child could not reach the file at all.
            if (geteuid() == 0 && seteuid(65534) != 0) _exit(2);  // the administrator may write everywhere
            // Open gives false because nothing new can last, yet the old text is read and a new
            // one is held for as long as the program runs.
            bool fine = !KeyValueStore::Open(file) && KeyValueStore::Get("language") == (killed ? "2" : "1") &&
                        KeyValueStore::Set("language", "3") && KeyValueStore::Get("language") == "3";
            _exit(fine ? 0 : 1);
        }
        int status = -1;
        waitpid(player, &status, 0);
        EXPECT_EQ(status, 0) << killed;
        // The rights are given back so that the next round can write to the same file.
        chmod((folder / "player").c_str(), 0755);
        for (const std::string& name : Files::List(folder / "player", Files::Depth::OneFolder))
            chmod((folder / "player/" + name).c_str(), 0644);
    }
}

TEST_F(KeyValueStoreTest, ProcessesShareOneFile) {
    constexpr int processes = 6, keys = 50;
    std::vector<pid_t> others;
    for (int process = 0; process < processes; ++process) {
        others.push_back(fork());
        if (others.back() != 0) continue;
        bool fine = KeyValueStore::Open(file);  // all of them at once, when there is no file yet
        // Set stands before fine, so each text is still tried after an earlier one failed. The
        // process number in the key keeps the writers from replacing each other's texts, so a lost
        // write shows in the count of 300.
        for (int i = 0; i < keys; ++i)
            fine = KeyValueStore::Set(std::to_string(process) + ":" + std::to_string(i), "x") && fine;
        KeyValueStore::Close();
        _exit(fine ? 0 : 1);
    }
    for (pid_t other : others) {
        int status = -1;
        waitpid(other, &status, 0);
        EXPECT_EQ(status, 0);
    }
    ASSERT_TRUE(KeyValueStore::Open(file));
    EXPECT_EQ(KeyValueStore::Keys().size(), static_cast<size_t>(processes * keys));
}

TEST_F(KeyValueStoreTest, ADamagedFileIsKeptAndANewOneBegun) {
    LogLines log;
    KeyValueStore::Open(file);
    for (int i = 0; i < 500; ++i) KeyValueStore::Set(std::to_string(i), std::string(100, 'x'));
    KeyValueStore::Close();
    std::string whole = Files::Read(file).value();
    std::string holed = whole;
    // Overwrites 4096 bytes in the middle with as many others. Beginning and length stay right, so
    // this damage shows only when the content itself is checked. The 500 texts above make the file
    // long enough for it.
    holed.replace(8192, 4096, 4096, '?');

    Names damages = {"this is no database, just a text", whole.substr(0, whole.size() / 2), holed};
    for (size_t i = 0; i < damages.size(); ++i) {
        Files::Write(file, damages[i]);
        ASSERT_TRUE(KeyValueStore::Open(file)) << i;
        EXPECT_EQ(KeyValueStore::Keys(), Names{}) << i;
        EXPECT_TRUE(KeyValueStore::Set("new", "text")) << i;
        EXPECT_EQ(KeyValueStore::Get("new"), "text") << i;
        KeyValueStore::Close();
        // Kept files are not overwritten by later ones: the three rounds leave ".damaged",
        // ".damaged2" and ".damaged3".
        std::string kept = file + ".damaged" + (i == 0 ? "" : std::to_string(i + 1));
        EXPECT_EQ(Files::Size(kept), static_cast<int64_t>(damages[i].size())) << i;
        EXPECT_TRUE(log.Has("kept as " + kept)) << i;
    }
}

TEST_F(KeyValueStoreTest, LastsForTheRunWhereNoFileCanBe) {
    LogLines log;
    // Makes a folder at the very path of the file, so no database can be opened there. The texts
    // are then held for this run only, which the false from Open tells the caller.
    Files::MakeFolders(file);
    EXPECT_FALSE(KeyValueStore::Open(file));
    EXPECT_TRUE(log.Has(file));
    EXPECT_TRUE(KeyValueStore::Set("key", "text"));
    EXPECT_EQ(KeyValueStore::Get("key"), "text");
}
