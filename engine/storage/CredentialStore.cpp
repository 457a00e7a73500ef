#include "engine/storage/CredentialStore.h"

#include "engine/base/Digest.h"
#include "engine/base/Json.h"
#include "engine/base/Log.h"
#include "engine/base/Random.h"
#include "engine/storage/Files.h"

#include <filesystem>

namespace {
std::string folder;

std::string PasswordFile() { return folder + "/passwords"; }
std::string KeyFile() { return folder + "/key"; }

void KeepDamaged(const std::string& file, const char* why) {
    Log::Error(file + ": " + why + "; kept as " + Files::MoveAside(file));
}

bool IsMissing(const std::string& file) {
    std::error_code ignored;
    return std::filesystem::status(file, ignored).type() == std::filesystem::file_type::not_found;
}

// A file that cannot be read just now may be whole: it stays, and nothing takes its place.

/// Empty when there is none that could be used; nothing while it cannot be read.
std::optional<std::string> ReadKey() {
    if (IsMissing(KeyFile())) return "";
    std::optional<std::string> key = Files::Read(KeyFile());
    if (!key || key->size() == Digest::SealKeySize) return key;
    KeepDamaged(KeyFile(), "this is no key");
    return "";
}

/// An object with a password under each login name; empty when the files are missing or damaged, and none while they
/// cannot be read.
Ref<Json> ReadAll() {
    if (folder.empty() || IsMissing(PasswordFile())) return Json::MakeObject();
    std::optional<std::string> sealed = Files::Read(PasswordFile()), key = ReadKey();
    if (!sealed || !key) return nullptr;
    if (std::optional<std::string> text = Digest::Unseal(*key, *sealed)) return Json::Parse(*text);
    KeepDamaged(PasswordFile(), "the key does not open it");
    return Json::MakeObject();
}

bool WriteAll(const Ref<Json>& passwords) {
    if (folder.empty() || !Files::MakeFolders(folder)) return false;
    std::error_code error;
    std::filesystem::permissions(folder, std::filesystem::perms::owner_all, error);
    if (error) Log::Warning(folder + ": cannot be closed to others: " + error.message());

    std::optional<std::string> key = ReadKey();
    if (!key) return false;
    if (key->empty()) {
        key = Random::SecureBytes(Digest::SealKeySize);
        if (!Files::Write(KeyFile(), *key, Files::Readers::OwnerOnly)) return false;
    }
    return Files::Write(PasswordFile(), Digest::Seal(*key, passwords->ToText()), Files::Readers::OwnerOnly);
}
}

void CredentialStore::Open(const std::string& privateFolder) { folder = privateFolder; }

std::optional<std::string> CredentialStore::Get(const std::string& login) {
    Ref<Json> passwords = ReadAll();
    if (!passwords) return std::nullopt;
    if (!passwords->Has(login)) return "";
    std::string password = passwords->Text(login);
    Log::Hide(password);
    return password;
}

bool CredentialStore::Set(const std::string& login, const std::string& password) {
    Log::Hide(password);
    Ref<Json> passwords = ReadAll();
    if (!passwords) return false;
    passwords->Set(login, password);
    return WriteAll(passwords);
}

bool CredentialStore::Remove(const std::string& login) {
    Ref<Json> passwords = ReadAll();
    if (!passwords) return false;
    if (!passwords->Has(login)) return true;
    Ref<Json> others = Json::MakeObject();
    for (int i = 0; i < passwords->Count(); ++i) {
        std::string other = passwords->KeyAt(i);
        if (other != login) others->Set(other, passwords->Get(other));
    }
    return WriteAll(others);
}
