/*
 * Turns game values into what the interface shows: countdowns, shortened numbers and texts, names,
 * colours and sprite names. Countdown targets are in milliseconds and are measured against
 * Data().GetServerTime(). The table lookups check the range first, so that an unknown number gives
 * a fallback instead of a read beyond the table. The last two methods work on widgets instead and
 * share TintPictures.
 */
#include "client/config/StaticEquipPool.h"
#include "client/core/forms/AITool.h"
#include "client/core/forms/Chinese.h"
#include "client/core/forms/TimeText.h"
#include "client/model/DataPool.h"
#include "client/prelude.h"

#include <array>
#include <chrono>

// ---- numbers and times

std::string AITool::SetNumTo2Lenth(int num) {
    // Only 0 to 9 get the leading zero; negative and longer numbers pass through unchanged.
    return num >= 0 && num < 10 ? "0" + std::to_string(num) : std::to_string(num);
}

namespace {
// Division truncates towards zero, so a target missed by less than a second still counts as 0, not
// as negative.
int SecondsUntil(int64_t target) { return static_cast<int>((target - Data().GetServerTime()) / 1000); }

std::string Grouped(std::string digits) {
    // Working from the right keeps the remaining positions valid after each insertion: 1234567
    // becomes 1234,567 and then 1,234,567.
    for (int at = static_cast<int>(digits.size()) - 3; at > 0; at -= 3) digits.insert(static_cast<size_t>(at), ",");
    return digits;
}
}

std::string AITool::GetCountDownString(int64_t targetTime) {
    int s = SecondsUntil(targetTime);
    if (s < 0) return "00h00m00s";
    // Each remainder drops the larger units before the division. 90061 seconds give "1d 01h 01m
    // 01s"; below 86400 the day part is left out.
    return (s >= 86400 ? std::to_string(s / 86400) + "d " : "") + SetNumTo2Lenth(s % 86400 / 3600) + "h " +
           SetNumTo2Lenth(s % 3600 / 60) + "m " + SetNumTo2Lenth(s % 60) + "s";
}

std::string AITool::GetCountDownString2(int64_t targetTime) {
    int s = SecondsUntil(targetTime);
    if (s < 0) return "00:00:00";
    // A day that has begun counts as a whole one, so 90000 seconds (25 hours) show as "2 days".
    if (s > 86399) return std::to_string(s / 86400 + 1) + " days";
    return TimeText::PaddedHours(s);
}

/// The date moves by whole months, a day that the month lacks becoming its last; then this date's own day and
/// time of day are taken off.
int64_t AITool::GetDay1Tick(int deltaMonth, int timezone) {
    using namespace std::chrono;
    // The offset is added before the floor to days, so that the date is the local one, and is
    // taken off again at the end to return to UTC.
    sys_seconds local{seconds(Data().GetServerTime() / 1000) + hours(timezone)};
    sys_days today = floor<days>(local);
    year_month_day date{today};
    year_month_day moved = date + months(deltaMonth);
    // Adding months leaves the day number alone, so 31 January plus one month is first 31
    // February, which has to become a real date before the conversion to days.
    if (!moved.ok()) moved = moved.year() / moved.month() / last;
    sys_days result = sys_days(moved) - days(static_cast<int>(static_cast<unsigned>(date.day())));
    return duration_cast<milliseconds>(result.time_since_epoch() - hours(timezone)).count();
}

// The cast selects the 64-bit overload; without it this method would call itself forever.
std::string AITool::ZipNumber(int num) { return ZipNumber(static_cast<int64_t>(num)); }

std::string AITool::ZipNumber(int64_t num) {
    size_t length = std::to_string(num).size();
    if (length < 7) return SplitNumber(num);
    // For numbers from zero up, 7 to 9 digits are millions and longer ones billions. The division
    // drops the rest: 1999999 gives "1M", while 999999 is still written out as "999,999".
    return length <= 9 ? SplitNumber(num / 1000000) + "M" : SplitNumber(num / 1000000000) + "B";
}

std::string AITool::SplitNumber(int64_t num) { return Grouped(std::to_string(num)); }

// Cuts a text by its width, in which a Chinese character counts 1 and a Latin letter 0.5. The
// character that reaches the limit is kept: "abcdef" with a limit of 2 gives "abcd...".
std::string AITool::SetSelfLengthString(std::string str, int l) {
    double width = 0;
    for (size_t at = 0; at < str.size();) {
        char32_t character = Text::Next(str, at);
        // An emoji is two UTF-16 units.
        width += Chinese::Is(character) || character > 0xFFFF ? 1 : 0.5;
        // `at` already stands behind the character just read, so the cut falls between characters
        // and not inside a multi-byte one.
        if (width >= l) return str.substr(0, at) + "...";
    }
    return str;
}

// Measures only until the action returns; work that it starts for later is not counted.
void AITool::LogCallBackCostTime(Callback<void()> action, std::string tag) {
    double start = Clock::RealTime();
    action();
    Log::Info(tag + " : " + std::to_string(static_cast<int64_t>((Clock::RealTime() - start) * 1000)) + " ms");
}

// ---- names, colours and sprites

namespace {
/// The entry of a value, or an empty text.
template <size_t N>
std::string Entry(const std::array<const char*, N>& entries, int value) {
    return value >= 0 && value < static_cast<int>(N) ? entries[static_cast<size_t>(value)] : "";
}

// Plain numbers allow the tables below to be constexpr; the chosen entry becomes a Color on use.
struct Rgb {
    int r, g, b;
    operator Color() const { return Color::Bytes(r, g, b); }
};
}

std::string AITool::GetMapName(int charpterId) {
    static constexpr std::array<const char*, 26> names = {
        "",         "血色荒野", "蛮荒山川", "淤泥沼泽", "希 望 城", "巨龙之谷", "死亡沙漠", "恶魔巢穴", "最终之地",
        "天 启 城", "神降圣地", "邪神法阵", "神恩之门", "天使之城", "圣之神座", "上古遗迹", "海拉尔河", "饿狼巢穴",
        "比蒙猎场", "鱼人礁岩", "死亡之地", "图腾平原", "翼人浮岛", "银狐森林", "金帐之径", "血狮王庭"};
    // Entry 0 is empty on purpose: 0 and numbers outside of the table both end in the fallback
    // name.
    std::string name = Entry(names, charpterId);
    return name.empty() ? "未知地区" : name;
}

Color AITool::GetHeroNameColor(int color) {
    static constexpr Rgb colors[] = {{254, 255, 209}, {255, 203, 122}, {131, 151, 166}, {81, 219, 221},
                                     {108, 174, 255}, {219, 108, 255}, {255, 178, 77},  {255, 108, 132}};
    // The table starts at -1, hence the shift by one: -1 takes the first entry and 6 the last.
    return color >= -1 && color <= 6 ? Color(colors[color + 1]) : Color::White();
}

Color AITool::GetRareColor(int rare) {
    static constexpr Rgb colors[] = {{176, 176, 176}, {101, 213, 165}, {127, 172, 247}, {203, 135, 255},
                                     {248, 148, 53},  {248, 53, 58},   {211, 242, 255}};
    return rare >= 1 && rare <= 7 ? Color(colors[rare - 1]) : Color::Black();
}

Color AITool::GetTypeColorUp(int type) {
    static constexpr Rgb colors[] = {{157, 18, 48}, {22, 20, 157}, {110, 44, 15}, {75, 19, 158}};
    // Types 1 to 3 take the first three entries; any other value, 0 and negatives included, takes
    // the fourth.
    return colors[type >= 1 && type <= 3 ? type - 1 : 3];
}

Color AITool::GetTypeColorDown(int type) {
    static constexpr Rgb colors[] = {{228, 55, 92}, {56, 104, 230}, {193, 107, 25}, {162, 91, 245}};
    return colors[type >= 1 && type <= 3 ? type - 1 : 3];
}

// Colours 0 and 7 share a sprite; a colour outside of 0 to 7 gives an empty name.
std::string AITool::GetColorBg(int color) {
    static constexpr std::array<const char*, 8> sprites = {
        "img_public_wpkyin", "img_public_wpkbai",   "img_public_wpklv",   "img_public_wpklan",
        "img_public_wpkzi",  "img_public_wpkcheng", "img_public_wpkhong", "img_public_wpkyin"};
    return Entry(sprites, color);
}

std::string AITool::GetEquipColorBg(Ref<StaticEquipVo> staticEquip) {
    // Equipment with a taozhuangId of 1 or more has its own backgrounds, but only for colours 5 to
    // 7; its other colours give an empty name. The row must not be null.
    if (staticEquip->taozhuangId < 1) return GetColorBg(staticEquip->color);
    switch (staticEquip->color) {
        case 5: return "img_public_wpkchengtz";
        case 6: return "img_public_wpkhongtz";
        case 7: return "img_public_wpkyintz";
        default: return "";
    }
}

std::string AITool::GetBodyWareSprite(int type) {
    static constexpr std::array<const char*, 9> sprites = {"",
                                                           "img_buwei_toukui",
                                                           "img_buwei_yifu",
                                                           "img_buwei_jianjia",
                                                           "img_buwei_xiezi",
                                                           "img_buwei_xianglian",
                                                           "img_buwei_jiezhi",
                                                           "img_buwei_wuqi",
                                                           "img_buwei_fushou"};
    return Entry(sprites, type);
}

std::string AITool::GetHeroTypeIcon(int type) {
    static constexpr std::array<const char*, 5> sprites = {"", "gongji", "fuzhu", "fangyu", "quanneng"};
    return Entry(sprites, type);
}

std::string AITool::GetBodyWareType(Ref<StaticEquipVo> staticEquip) {
    // The keys do not follow the type numbers throughout: type 5 uses buwei0006 and type 6 uses
    // buwei0005.
    static constexpr std::array<const char*, 10> keys = {"",          "buwei0001", "buwei0002", "buwei0003",
                                                         "buwei0004", "buwei0006", "buwei0005", "buwei0007",
                                                         "buwei0008", "buwei0009"};
    std::string key = Entry(keys, staticEquip->wareType);
    return key.empty() ? "" : Tr(key);
}

std::string AITool::GetTypeDesc(int type) {
    // Types 2 and 3 take their keys in reverse order; any type besides 1 to 3 gets fenhang0419.
    return Tr(type == 1 ? "fenhang0420" : type == 2 ? "fenhang0422" : type == 3 ? "fenhang0421" : "fenhang0419");
}

namespace {
void TintPictures(const Ref<Node>& node, const Color& color, Node::Include include) {
    // Only sprites and images are tinted, so other widgets below the node, such as labels, keep
    // their colour.
    for (const Ref<Widget>& widget : *node->GetBelow<Widget>(include))
        if (Cast<Sprite>(widget) || Cast<Image>(widget)) widget->Tint(color);
}
}

void AITool::SetImgGrey(Ref<Node> obj, bool bl) {
    // Switching grey off sets white and does not bring back a colour given earlier through
    // SetImgColor.
    TintPictures(obj, bl ? Color::Black() : Color::White(), Node::Include::Inactive);
}

void AITool::SetImgColor(Ref<Node> obj, Color color) { TintPictures(obj, color, Node::Include::Active); }
