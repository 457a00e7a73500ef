#pragma once

#include <optional>
#include <string>

/// Account passwords by login name, apart from all other settings.
///
/// They lie encrypted (AES-256-GCM) in a folder that only this user of the device can enter, the key in a file
/// of its own beside them. That keeps them from other users, from whoever looks through the files, and from a
/// backup or bug report that takes the password file alone. It does not keep them from somebody who can read
/// both files: programs of the same user, the system's administrator, a copy of the whole folder. A phone build
/// puts the system's key store in the place of this one.
///
/// Passwords that pass through here no longer show in the log. Main thread only.
namespace CredentialStore {

/// The private folder, which nothing else should use. It is made when the first password is kept.
/// Without one nothing is found and nothing kept.
void Open(const std::string& folder);

/// "" when none is kept; nothing while the files cannot be read, which may pass.
std::optional<std::string> Get(const std::string& login);
/// False when it could not be written; the old one then stays.
bool Set(const std::string& login, const std::string& password);
/// True when none is kept afterwards.
bool Remove(const std::string& login);

}
