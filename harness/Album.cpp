/*
 * Saves captured screens as numbered PNG files and collects half-size copies on sheets of four by
 * two. A sheet is written when it is full, and a partly filled one at destruction. The first
 * picture on a sheet sets the cell size for the others.
 */
#include "harness/Album.h"

#include "engine/draw/Screen.h"

#include <fstream>

namespace {
constexpr int Columns = 4, Rows = 2, PerSheet = Columns * Rows, Gap = 8;

void Save(const std::string& file, const Ref<Picture>& picture) {
    if (!(std::ofstream(file, std::ios::binary) << picture->EncodePng())) Log::Error(file + " cannot be written");
}
}

Album::Album(std::string folder, std::string prefix) : folder_(std::move(folder)), prefix_(std::move(prefix)) {}

Album::~Album() { SaveSheet(); }

void Album::Add(const std::string& name) {
    Ref<Picture> picture = Screen::Capture();
    if (folder_.empty()) return;
    AddToSheet(picture);
    // Raised only now: `AddToSheet` takes it as the place of the new picture, counted from 0,
    // while file names count from 1.
    ++count_;
    std::string number = (count_ < 10 ? "0" : "") + std::to_string(count_);
    Save(folder_ + "/" + prefix_ + number + "-" + Text::Replace(Text::Replace(name, " ", "-"), "/", "-") + ".png",
         picture);
    if (count_ % PerSheet == 0) SaveSheet();
}

void Album::AddToSheet(const Ref<Picture>& picture) {
    if (sheet_.empty()) {
        cellWidth_ = picture->Width() / 2 + Gap;
        cellHeight_ = picture->Height() / 2 + Gap;
        sheet_.assign(static_cast<size_t>(cellWidth_ * cellHeight_) * PerSheet * 4, '\xff');
    }
    int left = count_ % Columns * cellWidth_, top = count_ % PerSheet / Columns * cellHeight_;
    for (int y = 0; y < std::min(picture->Height() / 2, cellHeight_); ++y)
        for (int x = 0; x < std::min(picture->Width() / 2, cellWidth_); ++x) {
            // Each pixel is the average of a block of two by two. Its alpha byte is skipped and
            // stays at the 255 of the blank sheet.
            float sums[3] = {};
            for (int part = 0; part < 4; ++part) {
                Color color = picture->At(2 * x + part % 2, 2 * y + part / 2);
                sums[0] += color.r, sums[1] += color.g, sums[2] += color.b;
            }
            char* pixel = &sheet_[static_cast<size_t>((top + y) * cellWidth_ * Columns + left + x) * 4];
            for (float sum : sums) *pixel++ = static_cast<char>(static_cast<int>(sum * 255 / 4 + 0.5f));
        }
}

void Album::SaveSheet() {
    if (sheet_.empty()) return;
    // Cuts off an unused second row: with 11 pictures `last` is 10, which gives sheet 2 with one
    // row.
    int last = count_ - 1, width = cellWidth_ * Columns, height = cellHeight_ * (last % PerSheet / Columns + 1);
    sheet_.resize(static_cast<size_t>(width * height) * 4);
    Save(folder_ + "/" + prefix_ + "sheet-" + std::to_string(last / PerSheet + 1) + ".png",
         Picture::FromPixels(width, height, sheet_, "sheet"));
    sheet_.clear();
}
