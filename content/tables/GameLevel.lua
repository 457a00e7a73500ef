-- The first 300 stages are written out. Seven long chapters follow them, and each rebirth walks the 300 again.
local WRITTEN, LAST, CHAPTER_LENGTH, REBIRTHS = 300, 1700, 200, 8
local BOSS = 4

local chapters, written = table_rows("ChapterReward"), {}
for _, encounter in ipairs(rows) do written[encounter.stage .. "/" .. encounter.fight] = encounter end

local function with_enemy_levels(changes, model, added)
    for slot = 1, 6 do
        local hero, level = model["enemy " .. slot]:match("(%d+)|(%d+)")
        if hero ~= "0" then changes["enemy " .. slot] = hero .. "|" .. tonumber(level) + added end
    end
    return changes
end

local function income(stage, times) return string.format("1|0|%d#14|0|%d", (600 + 60 * stage) * times, (600 + 70 * stage) * times) end

-- The ids of equipment are 11, then tier, place and quality with two digits each.
local function piece(stage, tier) return string.format("#6|11%02d%02d%02d|1", tier, stage % 9 + 1, stage % 10 == 0 and 4 or 3) end

for stage = WRITTEN + 1, LAST do
    local number = 16 + (stage - WRITTEN - 1) // CHAPTER_LENGTH
    local chapter, place = chapters[number], string.format("-%d-%d", (stage - 1) // 200 + 1, (stage - 1) % 200 + 1)
    local like = 101 + (stage - 101) % 200 -- an earlier stage with a full line-up
    for fight = 1, BOSS do
        local model = written[like .. "/" .. fight]
        row(with_enemy_levels({
            stage = stage, chapter = number, map = "map" .. number,
            ["name:zh"] = chapter["name:zh"] .. place, ["name:en"] = chapter["name:en"] .. place,
            ["description:zh"] = chapter["description:zh"], ["description:en"] = chapter["description:en"],
            ["story:zh"] = "null", ["story:en"] = "null", ["idle spoils"] = income(stage, 1),
            spoils = fight == BOSS and income(stage, 2) .. piece(stage, 10 + (stage - WRITTEN) // 400) or income(stage, 1),
        }, model, stage - like), model)
    end
end

-- One idle encounter and the boss. Beyond these stages the client takes the rows of no rebirth.
for rebirths = 1, REBIRTHS do
    for stage = 1, WRITTEN do
        local worth = stage + 100 * rebirths
        for _, fight in ipairs {1, BOSS} do
            local model = written[stage .. "/" .. fight]
            row(with_enemy_levels({
                rebirths = rebirths, ["story:zh"] = "null", ["story:en"] = "null", ["idle spoils"] = income(worth, 1),
                spoils = fight == BOSS and income(worth, 2) .. piece(stage, 8 + (rebirths + 1) // 2) or income(worth, 1),
            }, model, 100 * rebirths), model)
        end
    end
end
