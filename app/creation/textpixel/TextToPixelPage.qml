import QtQuick
import Tessellane.Ai
import Tessellane.Components
import Tessellane.Creation

// Asks what the user would like to build, lets the AI draw it, and closes with the pattern, or with nothing.
Page {
    id: page

    function goBack() {
        if (textPattern.isDrawing)
            stopQuestion.ask()
        else if (textPattern.hasPattern)
            textPattern.putAside()
        else
            Router.back()
    }

    Ground.isPaper: true
    ground: WarmBackdrop { anchors.fill: parent }
    title: Texts.translate("textToPixelEntryTitle")
    subtitle: Texts.translate("textToPixelEntrySubtitle")
    actions: IconButton {
        icon.name: "history"
        text: Texts.translate("voziruroHistoryTitle")
        onClicked: Router.push("voziruroHistory")
    }

    TextPattern { id: textPattern }
    StopQuestion {
        id: stopQuestion
        running: textPattern.isDrawing
        onConfirmed: textPattern.giveUp()
    }
    PatternIdeas { id: patternIdeas }

    BeadClusters {
        anchors { fill: parent; bottomMargin: textPattern.isDrawing ? 0 : 52 } // above the buttons
        visible: textPattern.isDrawing || page.width >= 720 // else the buttons cover them
    }
    Loader {
        id: stage
        anchors.fill: parent
        focus: true
        sourceComponent: textPattern.isDrawing ? drawing : textPattern.hasPattern ? result : wish
        onLoaded: arrival.restart()

        NumberAnimation {
            id: arrival
            target: stage
            property: "opacity"
            from: 0
            to: 1
            duration: Motion.calm
        }
    }
    Component {
        id: wish
        WishView { maker: textPattern; ideas: patternIdeas }
    }
    Component {
        id: drawing
        TextToPixelGeneratingPanel { maker: textPattern; onStopped: stopQuestion.ask() }
    }
    Component {
        id: result
        TextToPixelResultView {
            maker: textPattern
            onTaken: Router.makeWay("editorDocument", () => page.leave(textPattern.finish()))
        }
    }
}
