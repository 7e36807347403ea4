import QtQuick
import Tessellane.Account
import Tessellane.Community
import Tessellane.Components

// Who somebody is and what he makes, on a sheet of paper. All of it grows with its width.
PosterPaper {
    id: poster

    // A UserSummary.
    required property var person
    // How many {works, fans, likes}.
    required property var figures
    required property RemotePicture avatar
    // Of works: up to three images.
    required property var pictures

    readonly property string link: WebPages.linkInto("/users/" + (person.publicId ?? ""))

    unit: width / 420
    height: column.height + 40 * unit

    Column {
        id: column
        x: 20 * poster.unit
        y: x
        width: poster.width - 2 * x
        spacing: 16 * poster.unit

        Item {
            width: parent.width
            height: face.height

            Rectangle {
                id: face
                width: 54 * poster.unit
                height: width
                radius: width / 2
                color: "white"
                border { width: 1.6 * poster.unit; color: "#D9CCF5" }

                Rectangle {
                    anchors { fill: parent; margins: 3.6 * poster.unit }
                    radius: width / 2
                    color: "#FBF3E4"

                    Label {
                        anchors.centerIn: parent
                        visible: poster.avatar.state !== RemotePicture.Ready
                        text: [...poster.person.displayName][0]?.toUpperCase() ?? "?"
                        size: 18 * poster.unit
                        font.weight: 800
                        color: "#7A47F1"
                    }
                    PictureView { id: photo; anchors.fill: parent; radius: width / 2; image: poster.avatar.image }
                }
            }
            Column {
                anchors { left: face.right; right: parent.right; leftMargin: 13 * poster.unit }
                anchors.verticalCenter: face.verticalCenter
                spacing: 4 * poster.unit

                Item {
                    width: parent.width
                    height: name.height

                    Label {
                        id: name
                        width: Math.min(implicitWidth, parent.width - title.width - 7 * poster.unit)
                        text: poster.person.displayName
                        size: 19 * poster.unit
                        font.weight: 900
                        color: "#382D27"
                        elide: Text.ElideRight
                        maximumLineCount: 1
                    }
                    Rectangle {
                        id: title

                        readonly property string text: poster.person.currentTitle?.titleName ?? ""

                        anchors { left: name.right; leftMargin: 7 * poster.unit; verticalCenter: name.verticalCenter }
                        width: text ? Math.min(words.implicitWidth + 16 * poster.unit, 130 * poster.unit) : 0
                        height: 20 * poster.unit
                        visible: text !== ""
                        radius: height / 2
                        color: Qt.tint("#FFFDF8", Qt.alpha(rarity.color, 0.1))
                        border { width: poster.unit; color: Qt.alpha(rarity.color, 0.45) }

                        RarityTone { id: rarity; rarity: poster.person.currentTitle?.rarity ?? "" }
                        Label {
                            id: words
                            anchors.centerIn: parent
                            width: parent.width - 14 * poster.unit
                            text: title.text
                            size: 11 * poster.unit
                            font.weight: 700
                            color: Qt.darker(rarity.color, 1.6) // paper is light in the dark theme, too
                            horizontalAlignment: Text.AlignHCenter
                            elide: Text.ElideRight
                        }
                    }
                }
                Label {
                    visible: Boolean(poster.person.publicId)
                    text: "ID " + poster.person.publicId
                    size: 10.5 * poster.unit
                    font { weight: 700; letterSpacing: 0.3 * poster.unit }
                    color: "#8E7C6E"
                }
            }
        }
        Row {
            id: strip

            readonly property int count: poster.pictures.length
            readonly property real gap: 6 * poster.unit

            width: parent.width
            visible: count > 0
            spacing: gap

            Repeater {
                model: poster.pictures

                Rectangle {
                    id: tile

                    required property var modelData

                    width: (strip.width - (strip.count - 1) * strip.gap) / strip.count
                    height: width
                    radius: 14 * poster.unit
                    color: "#F8F2E9"

                    PictureView {
                        anchors.fill: parent
                        radius: tile.radius
                        image: tile.modelData
                        smooth: false
                    }
                }
            }
        }
        Rectangle {
            width: parent.width
            height: inside.height + 28 * poster.unit
            radius: 20 * poster.unit
            color: "white"
            border { width: poster.unit; color: "#EADBC6" }

            Column {
                id: inside
                x: 14 * poster.unit
                y: x
                width: parent.width - 2 * x
                spacing: 12 * poster.unit

                Rectangle {
                    width: parent.width
                    height: numbers.height + 18 * poster.unit
                    radius: 12 * poster.unit
                    color: "#FDF6EA"

                    Row {
                        id: numbers
                        anchors.verticalCenter: parent.verticalCenter
                        width: parent.width

                        component Figure: Column {
                            required property real count
                            property alias text: label.text

                            width: numbers.width / 3

                            Label {
                                width: parent.width
                                text: Texts.formatThousands(parent.count)
                                size: 15 * poster.unit
                                font.weight: 900
                                color: "#382D27"
                                horizontalAlignment: Text.AlignHCenter
                                shrinks: true
                            }
                            Label {
                                id: label
                                width: parent.width
                                size: 9 * poster.unit
                                color: "#8E7C6E"
                                horizontalAlignment: Text.AlignHCenter
                                shrinks: true
                            }
                        }
                        Figure { count: poster.figures.works; text: Texts.translate("profileTabArtworks") }
                        Figure { count: poster.figures.fans; text: Texts.translate("profileFans") }
                        Figure { count: poster.figures.likes; text: Texts.translate("homepageLikesAndFavorites") }
                    }
                    Repeater {
                        model: 2
                        Rectangle {
                            required property int index

                            anchors.verticalCenter: parent.verticalCenter
                            x: (index + 1) * parent.width / 3
                            width: poster.unit
                            height: 22 * poster.unit
                            color: "#EADBC6"
                        }
                    }
                }
                Rectangle {
                    width: parent.width
                    height: code.height + 18 * poster.unit
                    radius: 12 * poster.unit
                    color: "#F2E6D5"

                    PosterCode {
                        id: code
                        anchors.verticalCenter: parent.verticalCenter
                        x: 9 * poster.unit
                        unit: poster.unit
                        side: 50
                        margin: 4
                        link: poster.link
                    }
                    Column {
                        anchors { left: code.right; right: parent.right; margins: 12 * poster.unit }
                        anchors.verticalCenter: parent.verticalCenter
                        spacing: 3 * poster.unit

                        Label {
                            width: parent.width
                            text: Texts.translate("homepagePosterQrTitle")
                            size: 12.5 * poster.unit
                            font.weight: 900
                            color: "#493B31"
                            elide: Text.ElideRight
                            shrinks: true
                        }
                        Label {
                            width: parent.width
                            text: poster.link
                            size: 8 * poster.unit
                            color: "#8E7C6E"
                            wrapMode: Text.WrapAnywhere
                            maximumLineCount: 2
                            elide: Text.ElideRight
                        }
                    }
                }
            }
        }
        Item {
            width: parent.width
            height: brand.height

            Column {
                id: brand
                width: parent.width - host.width - 10 * poster.unit
                spacing: poster.unit

                Label {
                    text: Texts.translate("appTitle")
                    size: 12 * poster.unit
                    font.weight: 900
                    color: "#493B31"
                }
                Label {
                    width: parent.width
                    text: Texts.translate("artworkPosterBrandSlogan")
                    size: 8 * poster.unit
                    color: "#8E7C6E"
                    elide: Text.ElideRight
                }
            }
            Label {
                id: host
                anchors { right: parent.right; verticalCenter: parent.verticalCenter }
                text: new URL(poster.link).host
                size: 9 * poster.unit
                font.weight: 700
                color: "#8E7C6E"
            }
        }
    }
}
