import QtQuick
import Tessellane.Components

// A number of packs, with one less and one more. A press on the number itself lets the user write it.
Row {
    id: stepper

    property int packs: 0
    property int fewest: 1

    signal stepped(packs: int)
    signal edited()

    IconButton {
        icon.name: "remove"
        iconSize: 20
        text: Texts.translate("restockFewerPacks")
        enabled: stepper.packs > stepper.fewest
        onClicked: stepper.stepped(-1)
    }
    ChoiceChip {
        id: number
        anchors.verticalCenter: parent.verticalCenter
        width: Math.max(72, implicitWidth)
        text: Texts.translate("restockPacks", {count: stepper.packs})
        onClicked: stepper.edited()
    }
    IconButton {
        icon.name: "add"
        iconSize: 20
        text: Texts.translate("restockMorePacks")
        onClicked: stepper.stepped(1)
    }
}
