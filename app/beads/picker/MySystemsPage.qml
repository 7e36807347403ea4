import QtQuick
import Tessellane.Beads
import Tessellane.Components

// The colour systems that the user made.
Column {
    id: page

    signal chosen(choice: var)

    function edit(systemId: string) { Router.pushView("Tessellane.Beads/CustomColorSystemPage", {systemId}) }

    spacing: 10

    TonalButton {
        width: parent.width
        height: 48
        icon.name: "add"
        text: Texts.translate("beadCustomNewSystem")
        onClicked: page.edit("")
    }
    OutlinedButton {
        width: parent.width
        height: 48
        icon.name: "palette"
        text: Texts.translate("paletteFindShared")
        onClicked: Router.push("palettePlaza", {managerMode: 1})
    }

    Label {
        width: parent.width
        topPadding: 40
        visible: CustomColorSystems.systems.length === 0
        text: Texts.translate("beadCustomEmpty")
        color: AppColors.textSecondary
        horizontalAlignment: Text.AlignHCenter
        wrapMode: Text.Wrap
    }
    Repeater {
        model: CustomColorSystems.systems

        PressableCard {
            id: card

            required property var modelData
            readonly property string key: "custom:" + modelData.id
            readonly property bool isActive: InventoryController.brandKey === key

            width: parent.width
            focusRadius: 17
            text: modelData.name
            onClicked: page.chosen({brand: {key: key, name: modelData.name, isCustom: true}})
            Accessible.role: Accessible.RadioButton
            Accessible.checkable: true
            Accessible.checked: isActive

            contentItem: Surface {
                implicitHeight: texts.height + 28
                radius: 14
                color: AppColors.cardBackground
                borderWidth: card.isActive ? 1.4 : 1
                borderColor: card.isActive ? AppColors.accent : AppColors.border

                Surface {
                    id: badge
                    x: 14
                    anchors.verticalCenter: parent.verticalCenter
                    width: badgeText.width + 16
                    height: 24
                    radius: 8
                    color: AppColors.accentSoft

                    Label {
                        id: badgeText
                        anchors.centerIn: parent
                        text: Texts.translate("createCanvasCustomGroup")
                        size: 11
                        font.weight: 700
                        color: AppColors.accent
                    }
                }
                Column {
                    id: texts
                    anchors { left: badge.right; right: pencil.left; margins: 14; verticalCenter: parent.verticalCenter }
                    spacing: 2

                    Label {
                        width: parent.width
                        text: card.text
                        font.weight: 700
                        wrapMode: Text.Wrap
                        maximumLineCount: 2
                        elide: Text.ElideRight
                    }
                    Label {
                        width: parent.width
                        text: Texts.translate("editorColorCount", {count: card.modelData.colors.length})
                        size: 12
                        color: AppColors.textSecondary
                    }
                }
                IconButton {
                    id: pencil
                    anchors { right: parent.right; rightMargin: 8; verticalCenter: parent.verticalCenter }
                    icon.name: "edit"
                    iconSize: 20
                    text: Texts.translate("beadCustomEditTitle")
                    onClicked: page.edit(card.modelData.id)
                }
            }
        }
    }
}
