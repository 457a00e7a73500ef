/*
 * Zips the collected entries in memory and returns the archive's bytes. `Add` only stores; the
 * checks wait for `Write`, so a bad entry is reported there. `Write` changes nothing in the object
 * and may be called again.
 */
#include "tools/pack/PackageWriter.h"

#include "engine/assets/Package.h"

#include <zip.h>

#include <memory>
#include <stdexcept>

namespace {
// A zip date holds the years since 1980 from bit 9 up, the month from bit 5 and the day below: 0
// << 9 | 1 << 5 | 1 = 33.
constexpr zip_uint16_t FirstZipDay = 33;  // 1980-01-01

template <auto Free>
struct Freeing {
    template <class T>
    void operator()(T* held) const {
        Free(held);
    }
};

[[noreturn]] void Fail(const std::string& what, const char* why) {
    throw std::runtime_error("cannot write the package: " + what + ": " + why);
}
}

void PackageWriter::Add(std::string name, std::string bytes) {
    entries_.push_back({std::move(name), std::move(bytes)});
}

std::string PackageWriter::Write() const {
    if (entries_.empty()) Fail("package", "it has no entry");

    std::unique_ptr<zip_source_t, Freeing<zip_source_free>> target(zip_source_buffer_create(nullptr, 0, 0, nullptr));
    if (!target) Fail("archive", "no memory");
    zip_source_keep(target.get());  // one for the archive, one to read the bytes from
    std::unique_ptr<zip_t, Freeing<zip_discard>> archive(zip_open_from_source(target.get(), ZIP_TRUNCATE, nullptr));
    if (!archive) {
        // Without an archive nobody takes over the second reference, so it is given back here;
        // `target` drops the first.
        zip_source_free(target.get());
        Fail("archive", "it cannot be opened");
    }
    for (const Entry& entry : entries_) {
        if (entry.bytes.size() > Package::MaxEntrySize) Fail(entry.name, "it is too large");
        // The last 0 leaves the bytes in `entries_`; libzip reads them as late as `zip_close`, so
        // they must stay put until then.
        zip_source_t* source = zip_source_buffer(archive.get(), entry.bytes.data(), entry.bytes.size(), 0);
        zip_int64_t index = source ? zip_file_add(archive.get(), entry.name.c_str(), source, ZIP_FL_ENC_UTF_8) : -1;
        if (index < 0) {
            // Only a successful add takes over the source. A name that is already in the archive
            // fails here too.
            zip_source_free(source);
            Fail(entry.name, zip_strerror(archive.get()));
        }
        // A date without a time zone; the default is the time of writing.
        zip_file_set_dostime(archive.get(), static_cast<zip_uint64_t>(index), 0, FirstZipDay, 0);
    }
    if (zip_close(archive.get()) != 0) Fail("archive", zip_strerror(archive.get()));
    // A successful `zip_close` has freed the archive, so it must not be discarded as well.
    archive.release();

    zip_stat_t status;
    if (zip_source_stat(target.get(), &status) != 0 || zip_source_open(target.get()) != 0)
        Fail("archive", "it is lost");
    std::string bytes(status.size, '\0');
    zip_int64_t count = zip_source_read(target.get(), bytes.data(), bytes.size());
    zip_source_close(target.get());
    if (count != static_cast<zip_int64_t>(bytes.size())) Fail("archive", "it is cut off");
    return bytes;
}
