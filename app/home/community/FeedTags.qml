import QtQuick
import Tessellane.Components
import Tessellane.Home

// Leads to the works with one of a few tags, or to all. In a narrow window the first one also leads to those of the
// people whom the user follows.
Flickable {
    id: strip

    property bool offersFollowing: false
    readonly property var pictures: ({
        "云朵": "cloud", "沙滩": "beach", "森林": "forest", "猫": "cat", "猫咪": "cat", "星空": "starry", "雪景": "snow",
        "乡村": "country", "日落": "sunset", "花朵": "flower", "农舍": "farmhouse", "城堡": "castle", "农田": "farmland",
        "海边": "seaside", "兔子": "rabbit", "亭子": "pavilion", "丘陵": "hills", "乌篷船": "boat", "乌龟": "turtle",
        "公园": "park", "公交站": "bus_stop", "传统建筑": "traditional", "伦敦": "london", "冬夜": "winter_night",
        "余晖": "afterglow", "山川": "mountains", "雪山": "snow_mountain", "夜景": "night_scene"
    })

    function addressOf(picture: string): string {
        return picture ? "qrc:/assets/images/tag_" + picture + ".webp" : ""
    }
    function openMenu() {
        Layers.open("Tessellane.Components/PopupMenu", {
            parent: all,
            y: all.height,
            entries: [{value: "all", icon: "apps", label: Texts.translate("homeTagAll"), checked: !Feed.following},
                      {value: "followed", icon: "people", label: Texts.translate("myInteractionsTabFollowing"),
                       checked: Feed.following}]
        }, section => {
            if (section === "followed")
                Feed.showFollowed()
            else if (section === "all")
                Feed.showAll()
        })
    }

    implicitHeight: 52
    contentWidth: pills.width
    boundsBehavior: Flickable.StopAtBounds
    flickableDirection: Flickable.HorizontalFlick
    clip: true

    SidewaysWheel { id: wheel; flickable: strip }

    Row {
        id: pills
        leftPadding: 14
        rightPadding: 6
        spacing: 9

        TagPill {
            id: all

            readonly property bool showsFollowing: strip.offersFollowing && Feed.following

            text: Texts.translate(showsFollowing ? "myInteractionsTabFollowing" : "homeTagAll")
            icon.name: showsFollowing ? "people" : ""
            picture: showsFollowing ? "" : strip.addressOf("all")
            selected: showsFollowing || (!Feed.following && Feed.search.tag === "")
            opensMenu: strip.offersFollowing
            onClicked: strip.offersFollowing ? strip.openMenu() : Feed.showAll()
            onActiveFocusChanged: if (activeFocus) wheel.reveal(this, 14)

            Repeater { // a spark above its round end
                model: [200, 215, 230]

                Rectangle {
                    required property real modelData

                    x: 46
                    y: 24.8
                    width: 7
                    height: 2.4
                    radius: 1.2
                    antialiasing: true
                    color: "#FF9B62"
                    transform: Rotation { origin { x: -25; y: 1.2 } angle: modelData }
                }
            }
        }
        Repeater {
            model: Feed.tags.value ?? []

            TagPill {
                required property var modelData

                text: modelData.displayName
                picture: strip.addressOf(strip.pictures[modelData.tagName] ?? "")
                selected: !Feed.following && Feed.search.tag === modelData.tagName
                onClicked: {
                    wheel.reveal(this, 14)
                    Feed.showAll(selected ? "" : modelData.tagName)
                }
                onActiveFocusChanged: if (activeFocus) wheel.reveal(this, 14)
            }
        }
    }
}
