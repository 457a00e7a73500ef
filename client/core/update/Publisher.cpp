/*
 * Checks a signature against the key that the settings hold as "scriptKey", read anew at every
 * call.
 */
#include "client/core/update/Publisher.h"

#include "engine/base/Digest.h"
#include "engine/storage/Settings.h"

std::string Publisher::SignedVersion(const std::string& place, std::string_view text, const std::string& signature) {
    return Digest::SignedVersion(Settings::Text("scriptKey"), place, text, signature);
}
