-- Three tiers above the tenth, for the late stages, and the Homefire suit once more for every further rebirth.
local TIERS = {{"正午", "Noon"}, {"晚霞", "Dusk"}, {"极光", "Aurora"}}
local HOMEFIRE = 8

local function stronger(changes, model, factor)
    for line = 1, 4 do
        changes["attribute " .. line] = (model["attribute " .. line]:gsub("^(%d+|%d+|)([%d.]+)$", function(head, amount)
            return head .. math.ceil(tonumber(amount) * factor)
        end))
    end
    changes.template, changes["forge points"] = changes.id, math.ceil(tonumber(model["forge points"]) * factor)
    return changes
end

for _, model in ipairs(table.move(rows, 1, #rows, 1, {})) do
    for step, name in ipairs(model.id:find("^1110") and TIERS or {}) do
        row(stronger({
            id = tonumber(model.id) + step * 10000, level = tonumber(model.level) + step * 20,
            ["name:zh"] = (model["name:zh"]:gsub("晨曦", name[1])), ["name:en"] = (model["name:en"]:gsub("Dawn", name[2])),
        }, model, 1 + step * 0.12), model)
    end
    for rebirths = 2, tonumber(model.suit) == HOMEFIRE and 8 or 0 do
        -- The ids 117014.. and 117015.. are kept for suits with two forms.
        local hundreds = rebirths < 7 and rebirths - 1 or rebirths + 1
        row(stronger({
            id = tonumber(model.id) + hundreds * 100, suit = HOMEFIRE + rebirths - 1, rebirths = rebirths,
            ["name:zh"] = model["name:zh"] .. rebirths, ["name:en"] = model["name:en"] .. " " .. rebirths,
        }, model, rebirths * 1.5), model)
    end
end
