import QtQuick
import Tessellane.Components

// Tags that others have used, side by side, each to be taken by a press.
Column {
    id: suggested

    // Each an ArtworkTag.
    required property var tags
    // Others may come.
    property bool isLoading: false

    signal chosen(name: string)

    spacing: 5

    Row {
        spacing: 5

        Icon {
            anchors.verticalCenter: parent.verticalCenter
            name: "sell"
            size: 15
            color: AppColors.textSecondary
        }
        Label {
            text: Texts.translate("publishTagSuggested")
            size: 13
            font.weight: 600
            color: AppColors.textSecondary
        }
        ProgressRing {
            anchors.verticalCenter: parent.verticalCenter
            visible: suggested.isLoading
            size: 14
        }
    }
    Flickable {
        id: strip
        x: -3 // for the ring of the keyboard
        width: parent.width + 6
        height: 42
        contentWidth: chips.width
        boundsBehavior: Flickable.StopAtBounds
        clip: true

        SidewaysWheel { id: wheel; flickable: strip }
        Row {
            id: chips
            padding: 3
            spacing: 8

            Repeater {
                model: suggested.tags

                Pressable {
                    id: chip

                    required property var modelData

                    text: modelData.tagName
                    focusRadius: 18
                    hoverEnabled: true
                    Accessible.description: count.text
                    onActiveFocusChanged: if (activeFocus) wheel.reveal(this, 11)
                    onClicked: suggested.chosen(modelData.tagName)

                    contentItem: Surface {
                        implicitWidth: words.width + 22
                        implicitHeight: 36
                        radius: 18
                        color: AppColors.panelBackground
                        borderWidth: 1
                        borderColor: chip.hovered ? AppColors.accent : AppColors.border

                        Row {
                            id: words
                            anchors.centerIn: parent
                            spacing: 4

                            Icon { anchors.verticalCenter: parent.verticalCenter; name: "add"; size: 16 }
                            Label { text: chip.text; size: 13; font.weight: 500 }
                            Label {
                                id: count
                                leftPadding: 2
                                visible: text !== ""
                                text: chip.modelData.useCount || ""
                                size: 13
                                color: AppColors.textSecondary
                            }
                        }
                    }
                }
            }
        }
    }
}
