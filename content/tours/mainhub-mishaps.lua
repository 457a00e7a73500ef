-- The main screen when things go wrong: logouts and lost links amid the greetings, hasty taps, very large numbers.

use("tutorial")

local function lose_link()
    drop_link()
    confirm("@dijiupi0021")
    wait(3)
end

-- A step of the opening that was left by a logout comes again.
enter("new", "greeted")
await("SiGePanel")
reenter("greeted")
skip_comic()
await("JuQingDialogPanel")
reenter("greeted")
tap("JuQingDialogPanel/btnSkip")
await("CreateRolePanel")
reenter("greeted")
await("CreateRolePanel")

-- Nor does it count for the next account.
enter("new", "greeted")
skip_comic()
await("JuQingDialogPanel")

-- Story and naming go on after a lost link.
lose_link()
tap("JuQingDialogPanel/btnSkip")
await("CreateRolePanel")
lose_link()
tap("btnRandom")
tap("btnCreate")
gone("BlackPanel")
await("GuideMaskPanel")

-- A reminder that a logout kept from showing is not used up.
enter("settler+boss-slayer")
advance(3600)
reenter("greeted")
await("OfflinePanel")
reenter("greeted")
close("OfflinePanel")
cancel("@dishiwupi0074")

-- Pages that are changed faster than they open leave only the last.
for _, page in ipairs {"btnJueSe", "btnBuZhen", "btnZhuCheng", "btnJueSe", "btnJueSe", "btnZhuCheng", "btnMap", "btnZhuCheng"} do
    touch(page)
    frames(1)
end
wait(1)
check(not is_open(PANEL_ID.HeroPanel) and not is_open(PANEL_ID.BuZhenPanel), "only the town is left")
local town = await("zhuchengGroup/scroller")
local before = town.Position.x
drag("btnShop", -200, 0)
wait(1)
check(town.Position.x < before - 100 and not is_open(PANEL_ID.ShopPanel), "a drag over a building moves the town")

-- The widest numbers that the top bar can get.
enter("veteran")
server("player.set_rebirths(8) give('1|0|9000000000000000')")
DataPool.instance.buzhenVo.zhanli = 2147483647
await("RoleResPanel"):Get(RoleResPanel):UpdateZhanLi(nil)
tap("btnZhuCheng")
expect_problem('txtZhanLi "2147483647"') -- which a new link sets right
picture("large numbers")

-- The income of a lost link comes before what was open, which is there again afterwards.
open(PANEL_ID.SetPanel)
tap("btnEditName")
lose_link()
close("OfflinePanel")
cancel("@dishiyipi0124")
await("RenamePanel")
close_all()
tap("btnRiChang")
scroll_to("btnZhenYingZhan")
picture("camp war")
reenter()
check(not is_open(PANEL_ID.RiChangPanel), "the hub went with the logout")
tap("btnRiChang")
await("btnZhiChong")
