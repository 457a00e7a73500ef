/*
 * Checks the store that keeps passwords by login in a private folder, in one file of passwords and
 * one with a key. The store is shared by the whole process, so the fixture points it at a fresh
 * folder before each test and at none afterwards. Get has three answers that the tests keep apart:
 * the password, an empty text when there is none, and no value when the files cannot be read at
 * the moment.
 */
#include "engine/storage/CredentialStore.h"

#include "engine/storage/Files.h"
#include "tests/engine/storage/LogLines.h"
#include "tests/engine/storage/TemporaryFolder.h"

#include <gtest/gtest.h>

#include <sys/resource.h>
#include <sys/stat.h>

// folder must stay declared before path, which is built from it. The destructor's body runs before
// the members go, so the store has let go of the folder by then.
class CredentialStoreTest : public testing::Test {
protected:
    CredentialStoreTest() { CredentialStore::Open(path); }
    ~CredentialStoreTest() override { CredentialStore::Open(""); }

    TemporaryFolder folder;
    std::string path = folder / "private";
};

TEST_F(CredentialStoreTest, KeepsPasswordsByLogin) {
    EXPECT_EQ(CredentialStore::Get("anna"), "");
    EXPECT_TRUE(CredentialStore::Set("anna", "first"));
    EXPECT_TRUE(CredentialStore::Set("anna", "tr\"ee\n\xE5\x9B\xBE"));
    EXPECT_TRUE(CredentialStore::Set("ben", "river"));
    // Opening the folder again stands for the next run of the program: the quote, the line break
    // and the bytes beyond ASCII must come back from the files unchanged.
    CredentialStore::Open(path);
    EXPECT_EQ(CredentialStore::Get("anna"), "tr\"ee\n\xE5\x9B\xBE");
    EXPECT_TRUE(CredentialStore::Remove("anna"));
    // Removing a login that was never there counts as success.
    EXPECT_TRUE(CredentialStore::Remove("nobody"));
    EXPECT_EQ(CredentialStore::Get("anna"), "");
    EXPECT_EQ(CredentialStore::Get("ben"), "river");
}

TEST_F(CredentialStoreTest, ShowsNothingToOthers) {
    CredentialStore::Set("caroline", "wintergreen");
    struct stat status;
    ASSERT_EQ(stat(path.c_str(), &status), 0);
    // The mask leaves only the permission bits, without the file type.
    EXPECT_EQ(status.st_mode & 0777, 0700u);
    std::vector<std::string> files = Files::List(path, Files::Depth::WholeTree);
    EXPECT_EQ(files.size(), 2u);
    for (const std::string& file : files) {
        ASSERT_EQ(stat((path + "/" + file).c_str(), &status), 0);
        EXPECT_EQ(status.st_mode & 0777, 0600u) << file;
        std::string bytes = Files::Read(path + "/" + file).value();
        EXPECT_EQ(bytes.find("wintergreen"), std::string::npos) << file;
        EXPECT_EQ(bytes.find("caroline"), std::string::npos) << file;
    }
    LogLines log;
    // A password that was set is blotted out of later log lines, while the login stays readable.
    Log::Info("sent: caroline wintergreen");
    EXPECT_EQ(log.Text(), "sent: caroline ***\n");
}

// key tells whether the key file is set aside as well. One of the wrong length is; one of the
// right length shows itself as wrong only by not fitting the passwords, so just these are moved.
// The same happens when the key is gone.
TEST_F(CredentialStoreTest, DamagedFilesCountAsEmptyAndAreKept) {
    struct {
        const char* file;
        const char* bytes;  // none: the file is gone
        bool key;
    } cases[] = {{"passwords", "", false},
                 {"passwords", "this was written by somebody else, and it is long enough", false},
                 {"key", "short", true},
                 {"key", "another key of the right length!", false},
                 {"key", nullptr, false}};
    for (auto& [file, bytes, keyMoved] : cases) {
        LogLines log;
        // The store is not opened again, so Set has to make the folder and both files anew.
        Files::RemoveTree(path);
        CredentialStore::Set("anna", "treehouse");
        if (bytes) Files::Write(path + "/" + file, bytes);
        else Files::Remove(path + "/" + file);

        // This call finds the damage and moves the files, so it has to come before the checks of
        // what was kept.
        EXPECT_EQ(CredentialStore::Get("anna"), "") << file;
        EXPECT_TRUE(log.Has("passwords")) << file;
        EXPECT_TRUE(Files::Exists(path + "/passwords.damaged")) << file;
        EXPECT_EQ(Files::Exists(path + "/key.damaged"), keyMoved) << file;
        EXPECT_TRUE(CredentialStore::Set("ben", "river")) << file;
        EXPECT_EQ(CredentialStore::Get("ben"), "river") << file;
    }
}

// Being unable to open a file says nothing about its content. Set must refuse here: starting over
// with an empty store would lose the password of "anna".
TEST_F(CredentialStoreTest, FilesThatCannotBeReadJustNowStay) {
    CredentialStore::Set("anna", "treehouse");
    LogLines log;
    rlimit files;
    getrlimit(RLIMIT_NOFILE, &files);
    // Only the soft limit drops to zero; the hard one stays, so the old limit can be set again.
    const rlimit none{0, files.rlim_max};
    setrlimit(RLIMIT_NOFILE, &none);  // no file can be opened any more
    // The results are only collected here and checked once files can be opened again, so that the
    // test's own reporting does not run under the limit.
    std::optional<std::string> found = CredentialStore::Get("anna");
    bool kept = CredentialStore::Set("ben", "river"), removed = CredentialStore::Remove("anna");
    setrlimit(RLIMIT_NOFILE, &files);
    EXPECT_EQ(found, std::nullopt);
    EXPECT_FALSE(kept);
    EXPECT_FALSE(removed);
    EXPECT_EQ(CredentialStore::Get("anna"), "treehouse");
}

TEST_F(CredentialStoreTest, KeepsNothingWithoutAFolder) {
    CredentialStore::Open("");
    EXPECT_FALSE(CredentialStore::Set("anna", "treehouse"));
    EXPECT_EQ(CredentialStore::Get("anna"), "");
}
