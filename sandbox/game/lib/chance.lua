-- Chance that is the same in every run.

local function hash(...)
    local value = 0xcbf29ce484222325
    for _, byte in ipairs {table.concat({...}, "/"):byte(1, -1)} do value = (value ~ byte) * 0x100000001b3 end
    return value
end

--- A stream of its own that follows from the given numbers and texts: seeded("bracket", clock.day()).
function seeded(...)
    local stream, position = {}, hash(...)

    function stream.seed(...) position = hash(...) end

    --- From 0 up to, but not including, 1 (SplitMix64).
    function stream.fraction()
        position = position + 0x9e3779b97f4a7c15
        local bits = (position ~ (position >> 30)) * 0xbf58476d1ce4e5b9
        bits = (bits ~ (bits >> 27)) * 0x94d049bb133111eb
        return ((bits ~ (bits >> 31)) >> 11) / (1 << 53)
    end

    --- Both ends included.
    function stream.int(low, high) return low + math.floor(stream.fraction() * (high - low + 1)) end

    function stream.percent(odds) return stream.fraction() * 100 < odds end

    function stream.pick(list) return list[stream.int(1, #list)] end

    --- `weight` is a function of an entry, or the key that holds its weight.
    function stream.weighted(list, weight)
        local weights = map(list, weight)
        local left = stream.fraction() * sum(weights)
        for position, entry in ipairs(list) do
            left = left - weights[position]
            if left < 0 then return entry end
        end
        return list[#list]
    end

    --- So many different entries in a random order; all of them without a count.
    function stream.some(list, count)
        local left, taken = slice(list, 1), {}
        for _ = 1, math.min(count or #list, #list) do append(taken, table.remove(left, stream.int(1, #left))) end
        return taken
    end

    return stream
end

--- For replies. Every login seeds it from the account and the number of its logins.
chance = seeded()
