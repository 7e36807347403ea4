import QtQuick
import Tessellane.Components

// Shows one of several branches, one for each entry of the model:
//
//     AnimatedBranchStack { model: …; currentIndex: 0; BranchPage { required property var modelData } }
//
// A branch is built when it is first shown, and then keeps its state. A new one fades in while it rises into place.
FocusScope {
    id: stack

    property alias model: branches.model
    default property Component delegate
    property int currentIndex: 0

    property int shownIndex: -1
    property int previousIndex: -1
    property real arrival: 1

    function show(index: int) {
        previousIndex = shownIndex
        arrival = previousIndex < 0 || Motion.reduced ? 1 : 0
        shownIndex = index
        if (arrival === 0)
            arriving.restart()
    }

    clip: true
    onCurrentIndexChanged: show(currentIndex)
    Component.onCompleted: if (shownIndex < 0) show(currentIndex)

    NumberAnimation {
        id: arriving
        target: stack
        property: "arrival"
        to: 1
        duration: 260
        easing: Motion.easeOutCubic
    }

    Repeater {
        id: branches

        FocusScope {
            id: branch

            required property int index
            required property var modelData
            readonly property bool current: index === stack.shownIndex
            property Item content: null

            function build() {
                if (current && !content)
                    content = stack.delegate.createObject(branch, {
                        modelData,
                        focus: true,
                        width: Qt.binding(() => branch.width),
                        height: Qt.binding(() => branch.height)
                    })
            }
            onCurrentChanged: build()
            Component.onCompleted: build()

            width: stack.width
            height: stack.height
            y: current ? 12 * (1 - stack.arrival) : 0
            opacity: current ? stack.arrival : 1
            visible: current || (index === stack.previousIndex && stack.arrival < 1)
            enabled: current
            focus: current
        }
    }
}
