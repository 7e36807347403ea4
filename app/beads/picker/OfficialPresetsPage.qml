import QtQuick
import Tessellane.Beads
import Tessellane.Components

// The makers' colour systems, each with the sets of colours that it is sold in.
Column {
    id: page

    signal chosen(choice: var)

    spacing: 10

    Label {
        width: parent.width
        topPadding: 40
        visible: ColorSystems.officialFailure !== ""
        text: Texts.translate("beadCardLoadFailed", {error: ColorSystems.officialFailure})
        color: AppColors.textSecondary
        horizontalAlignment: Text.AlignHCenter
        wrapMode: Text.Wrap
    }
    Row {
        width: parent.width
        bottomPadding: 8
        visible: ColorSystems.officialFailure === ""
        spacing: 10

        Icon { id: badge; name: "verified"; size: 20; color: AppColors.accent }
        Column {
            width: parent.width - badge.width - parent.spacing
            spacing: 2

            Label {
                width: parent.width
                text: Texts.translate("beadOfficialCard")
                font.weight: 700
                wrapMode: Text.Wrap
            }
            Label {
                width: parent.width
                text: Texts.translate("beadOfficialReadonlyHint")
                size: 12
                color: AppColors.textSecondary
                wrapMode: Text.Wrap
            }
        }
    }
    Repeater {
        model: ColorSystems.official

        // With its sets beside the name, so that a dozen makers don't take a dozen screens.
        Row {
            id: system

            required property var modelData
            readonly property bool isActive: InventoryController.brandKey === modelData.id

            function choose(setSize: var) {
                page.chosen({brand: {key: modelData.id, name: modelData.name, isCustom: false}, setSize: setSize})
            }

            width: parent.width
            spacing: 10

            Label {
                id: name
                width: Math.min(180, parent.width * 0.42)
                height: Math.max(36, implicitHeight)
                text: system.modelData.name
                font.weight: 700
                wrapMode: Text.Wrap
                verticalAlignment: Text.AlignVCenter
            }
            Flow {
                width: parent.width - name.width - parent.spacing
                spacing: 8
                Accessible.role: Accessible.Grouping
                Accessible.name: name.text

                ChoiceChip {
                    visible: system.modelData.sets.length > 1
                    text: Texts.translate("communityTabAll")
                    selected: system.isActive && InventoryController.setSize === undefined
                    onClicked: system.choose(undefined)
                }
                Repeater {
                    model: system.modelData.sets

                    ChoiceChip {
                        required property int modelData

                        text: Texts.translate("collectionColorCount", {count: modelData})
                        selected: system.isActive && InventoryController.setSize === modelData
                        onClicked: system.choose(modelData)
                    }
                }
            }
        }
    }
}
