#pragma once

#include <map>
#include <string>
#include <vector>

/// Texts by their keys, kept on the device. One store is open per run; a second process may use the same file.
/// What was set is read at once by everybody and survives the end of the program, also a sudden one; only when
/// the device loses its power can the last moments be lost. Only its owner can read the file; passwords
/// still belong into `CredentialStore`.
/// Using it while it is closed throws `std::logic_error`. Main thread only.
namespace KeyValueStore {

/// Opens the file, or makes it with its folders. A damaged one is kept beside as "<file>.damaged" and an empty
/// one begun. False when there can be no file, or none that takes new texts: those then last for this run only.
bool Open(const std::string& file);
void Close();

/// "" for a missing key.
std::string Get(const std::string& key);
/// False, and the old text stays, when the device cannot take it.
bool Set(const std::string& key, const std::string& text);
/// All of them, or none when one fails or the program ends meanwhile.
bool Set(const std::map<std::string, std::string>& texts);
bool Remove(const std::string& key);

/// All keys, sorted by their bytes.
std::vector<std::string> Keys();

}
