import QtQuick
import Tessellane.Components

// A number of packs, with one less and one more. A press on the number itself lets the user write it.
Row {
    id: stepper

    // Of the beads, for those who only hear the buttons.
    property string code
    property int packs: 0
    property int fewest: 1

    signal stepped(packs: int)
    signal edited()

    IconButton {
        icon.name: "remove"
        iconSize: 20
        text: Texts.translate("restockFewerPacks")
        enabled: stepper.packs > stepper.fewest
        Accessible.description: stepper.code
        onClicked: stepper.stepped(-1)
    }
    ChoiceChip {
        id: number
        anchors.verticalCenter: parent.verticalCenter
        width: Math.max(72, implicitWidth)
        text: Texts.translate("restockPacks", {count: stepper.packs})
        selected: stepper.fewest === 0 && stepper.packs > 0 // to see at once what is chosen
        Accessible.role: Accessible.Button
        Accessible.checkable: false
        Accessible.description: stepper.code
        onClicked: stepper.edited()
    }
    IconButton {
        icon.name: "add"
        iconSize: 20
        text: Texts.translate("restockMorePacks")
        Accessible.description: stepper.code
        onClicked: stepper.stepped(1)
    }
}
