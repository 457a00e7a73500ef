-- The link drops while the player is in a home.

enter("homely")
tap("btnZhuCheng")
tap("btnJiaYuan")

-- The yard is as the server has it: a piece that was not put down is back in the store, and the decorating goes on.
local pieces = count("JiaYuanMovableObj")
tap("btnZhuangBan")
wait(0.3)
tap("JiaYuanItemBar/cell0")
relink()
equal(count("JiaYuanMovableObj"), pieces)
tap("JiaYuanItemBar/cell0")
equal(count("JiaYuanMovableObj"), pieces + 1)
tap("zhuangBanMenu/btnBack")
wait(0.3)

-- The residents follow the new record.
tap("btnHouse")
cancel()
relink()
await("heros0/imgTip")
server("state(RESPONSE_JIAYUAN).v[1].d = now() send(RESPONSE_JIAYUAN)")
gone("heros0/imgTip")
close("JiaYuanHousePanel")

-- The street still knows where its plots are.
tap("btnStreet")
await("streetCell4")
relink()
tap("streetCell4")
cancel(tr("dishipi0118", tr("dishipi0119"), 101, 5))
close("JiaYuanStreetPanel")

-- A visit goes on.
tap("btnBaiFang")
tap("JiaYuanFriendBar/btnBaiFang")
await("JiaYuanPanel1")
relink()
tap("JiaYuanPanel1/btnHouse")
await("JiaYuanHousePanel/JiaYuanMovableObj")
await("heros0/objShadow")
