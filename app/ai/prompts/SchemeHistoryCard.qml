import QtQuick
import QtQuick.Layouts
import Tessellane.Ai
import Tessellane.Components

// Something that the user has asked the AI for. It unfolds to show the schemes that came of it.
Card {
    id: card

    required property var modelData
    required property bool isOpen

    signal toggled()
    signal removed()
    signal taken(index: int)

    implicitHeight: content.height
    borderColor: isOpen ? AppColors.accent : AppColors.border

    Column {
        id: content
        width: parent.width
        bottomPadding: card.isOpen ? 8 : 0

        RowLayout {
            width: parent.width
            spacing: 0

            ChoiceRow {
                Layout.fillWidth: true
                radius: card.radius
                padding: 14
                text: card.modelData.input
                Accessible.description: about.text
                Accessible.checkable: true
                Accessible.checked: card.isOpen
                onClicked: card.toggled()

                contentItem: ColumnLayout {
                    spacing: 2

                    Label {
                        Layout.fillWidth: true
                        text: card.modelData.input
                        font.weight: 700
                        wrapMode: Text.Wrap
                        maximumLineCount: 4
                        elide: Text.ElideRight
                    }
                    Label {
                        id: about
                        Layout.fillWidth: true
                        text: Texts.translate("voziruroSchemeMeta",
                                              {time: Texts.age(card.modelData.createdAt, 30,
                                                               Texts.date(card.modelData.createdAt)),
                                               count: card.modelData.schemes.length})
                        size: 12
                        color: AppColors.textSecondary
                        wrapMode: Text.Wrap
                    }
                }
            }
            IconButton {
                icon.name: "delete"
                iconSize: 20
                text: Texts.translate("commonDelete")
                onClicked: card.removed()
            }
            Icon {
                Layout.rightMargin: 14
                name: "expand_more"
                color: AppColors.textSecondary
                rotation: card.isOpen ? 180 : 0
                Behavior on rotation { NumberAnimation { duration: Motion.calm } }
            }
        }
        Repeater {
            model: card.isOpen ? card.modelData.schemes : []

            ChoiceRow {
                id: row

                required property var modelData
                required property int index
                readonly property bool isChosen: index === card.modelData.selectedIndex

                x: 8
                width: parent.width - 16
                padding: 10
                radius: 10
                fill: isChosen ? AppColors.accentSoft : "transparent"
                text: modelData.title || modelData.prompt
                Accessible.description: modelData.prompt
                onClicked: card.taken(index)

                contentItem: RowLayout {
                    spacing: 12

                    ColumnLayout {
                        spacing: 2

                        RowLayout {
                            visible: Boolean(row.modelData.title || row.modelData.style)
                            spacing: 8

                            Label {
                                Layout.fillWidth: true
                                Layout.maximumWidth: Math.ceil(implicitWidth)
                                visible: text !== ""
                                text: row.modelData.title
                                font.weight: 700
                                color: row.isChosen ? AppColors.accent : AppColors.textPrimary
                                wrapMode: Text.Wrap
                                maximumLineCount: 2
                                elide: Text.ElideRight
                            }
                            StyleTag { text: row.modelData.style }
                        }
                        Label {
                            Layout.fillWidth: true
                            text: row.modelData.prompt
                            size: 12
                            color: AppColors.textSecondary
                            wrapMode: Text.Wrap
                            maximumLineCount: 4
                            elide: Text.ElideRight
                        }
                    }
                    Label {
                        text: Texts.translate("voziruroUse")
                        size: 13
                        font.weight: 700
                        color: AppColors.accent
                    }
                }
            }
        }
    }
}
