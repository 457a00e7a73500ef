/*
 * Writes and reads the small file that remembers the account, including its older shapes and
 * values that do not fit into it. Login::LoadConfig fills Data().configVo from the record and the
 * CredentialStore, and Login::SaveConfig writes both back. The password belongs in the store
 * alone. The fixture's config must refer to the same object as Data().configVo, so both are
 * replaced together.
 */
#include "client/model/DataPool.h"
#include "client/prelude.h"
#include "engine/storage/CredentialStore.h"
#include "engine/storage/Files.h"
#include "tests/client/login/StartTest.h"

#include <filesystem>

namespace {
class LoginRecordTest : public StartTest {
public:
    LoginRecordTest() {
        StartClient();
        config = Data().configVo;
    }
    Ref<ConfigVo> config;
};
}

TEST_F(LoginRecordTest, ReadsEveryFormThatEverWasWritten) {
    struct Case {
        const char *text, *account, *after;  // name/password/server/open id; the record afterwards, if another
    };
    const char* const rest = "\r\n\r\n1\r\n0\r\n0\n";
    CredentialStore::Set("bea", "lamp-oil");
    // A password found in the file, as in "ann|old word|4", moves to the store, and the record is
    // written again without it. Texts that do not split into a name, a password and a numeric
    // server leave the defaults and stay untouched.
    for (const Case& test : {
             Case{"bea||5|qqopenid_7\r\nlock\r\n0\r\n1\r\n3\n", "bea/lamp-oil/5/qqopenid_7 lock 0 1 3", nullptr},
             {"bea||5\r\n", "bea/lamp-oil/5/  1 0 0", nullptr},
             {"cleo||5", "cleo//5/  1 0 0", nullptr},
             {"ann|old word|4|weixinopenid_1\r\n", "ann/old word/4/weixinopenid_1  1 0 0", "ann||4|weixinopenid_1"},
             {"ann|older|4", "ann/older/4/  1 0 0", "ann||4|"},
             {"a|b|pass|4", "//0/  1 0 0", nullptr},
             {"a|b|pass|4|", "//0/  1 0 0", nullptr},
             {"ann||four|", "//0/  1 0 0", nullptr},
             {"ann", "//0/  1 0 0", nullptr},
             {"", "//0/  1 0 0", nullptr},
         }) {
        WriteRecord(test.text);
        // A fresh object, so that nothing from the row before can pass for something read.
        config = Data().configVo = New<ConfigVo>();
        Login::LoadConfig();
        EXPECT_EQ(config->loginName + "/" + config->loginPassword + "/" + std::to_string(config->serverId) + "/" +
                      config->openId + " " + config->lockCamare + " " + config->uiLeftRight + " " + config->useYaogan +
                      " " + config->tuijianIndex,
                  test.account);
        EXPECT_EQ(Record(), test.after ? std::string(test.after) + rest : test.text);
    }
    // Two rows brought a password for ann, and the later one replaced the earlier.
    EXPECT_EQ(CredentialStore::Get("ann"), "older");
}

TEST_F(LoginRecordTest, KeepsTheOldRecordWhenAValueWouldBreakIt) {
    config->loginName = "ann";
    config->loginPassword = "a|b\r\n";  // the record does not hold it
    Login::SaveConfig();
    const std::string good = Record();
    EXPECT_EQ(good, "ann||0|\r\n\r\n1\r\n0\r\n0\n");
    // The bar separates the parts and the line ends separate the lines, so a name with one of them
    // could not be read back.
    for (const char* name : {"a|b", "a\rb", "a\nb"}) {
        config->loginName = name;
        Login::SaveConfig();
        EXPECT_EQ(Record(), good);
    }
    EXPECT_TRUE(Logged("the old record stays"));
    config = Data().configVo = New<ConfigVo>();
    Login::LoadConfig();
    EXPECT_EQ(config->loginPassword, "a|b\r\n");

    config->loginPassword.clear();  // forgotten, also by the device
    Login::SaveConfig();
    Login::LoadConfig();
    EXPECT_EQ(config->loginPassword, "");
}

TEST_F(LoginRecordTest, APasswordThatCannotBeReadJustNowIsNotForgotten) {
    CredentialStore::Set("ann", "treehouse");
    WriteRecord("ann||4|");
    const std::string file = storage + "/private/passwords";
    std::filesystem::rename(file, file + ".hidden");
    // A folder in the file's place makes reading fail, which is not the same as a store without
    // this password.
    Files::MakeFolders(file);  // cannot be read
    Login::LoadConfig();
    EXPECT_EQ(config->loginName + config->loginPassword, "ann");
    std::filesystem::remove(file);
    std::filesystem::rename(file + ".hidden", file);
    // The password in config is empty, as in the test above that clears it. There it means forget;
    // here it was never read, so saving must leave the stored one alone.
    Login::SaveConfig();
    EXPECT_EQ(CredentialStore::Get("ann"), "treehouse");
}
