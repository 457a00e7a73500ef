-- Three tiers above the tenth, for the late stages, and the pieces of all suits that are made like another.
local TIERS = {{"正午", "Noon"}, {"晚霞", "Dusk"}, {"极光", "Aurora"}}
local PERCENTAGES = {["12"] = true, ["37"] = true}

local function stronger(changes, model, factor)
    for line = 1, 4 do
        local kind, amount = model["attribute " .. line]:match("^(%d+)|.*|([%d.]+)$")
        if kind and not PERCENTAGES[kind] then
            changes["attribute " .. line] = kind .. "|0|" .. math.ceil(tonumber(amount) * factor)
        end
    end
    changes.template, changes["forge points"] = changes.id, math.ceil(tonumber(model["forge points"]) * factor)
    return changes
end

local written = table.move(rows, 1, #rows, 1, {})

for _, model in ipairs(written) do
    for step, name in ipairs(model.id:find("^1110") and TIERS or {}) do
        row(stronger({
            id = tonumber(model.id) + step * 10000, level = tonumber(model.level) + step * 20,
            ["name:zh"] = (model["name:zh"]:gsub("晨曦", name[1])), ["name:en"] = (model["name:en"]:gsub("Dawn", name[2])),
        }, model, 1 + step * 0.12), model)
    end
end

local suits = {}
for _, suit in ipairs(table_rows("EquipTaoZhuang")) do
    suits[suit.id] = suit
    local like = suits[suit.like]
    for _, model in ipairs(like and written or {}) do
        -- "Starfire 3" has a "Starfire Hood 3".
        local function renamed(title, language)
            local name, number = suit["name:" .. language]:match("^(.-)( ?%d*)$")
            return model[title .. language]:gsub(like["name:" .. language], name) .. number
        end
        if model.suit == like.id then
            row(stronger({
                id = 11710000 + suit.id * 10 + model.place, suit = suit.id, level = suit.level, rebirths = suit.rebirths,
                ["name:zh"] = renamed("name:", "zh"), ["name:en"] = renamed("name:", "en"),
                ["text:zh"] = (model["text:zh"]:gsub(like["name:zh"], suit["name:zh"])),
                ["text:en"] = (model["text:en"]:gsub(like["name:en"], suit["name:en"])),
            }, model, (suit.level + 10) / (model.level + 10)), model)
        end
    end
end
