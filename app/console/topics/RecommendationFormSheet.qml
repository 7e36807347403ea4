import QtQuick
import QtQuick.Layouts
import Tessellane.Components
import Tessellane.Console

// Asks when a topic is recommended, and where among the others. Answers with the values for the server.
BottomSheet {
    id: sheet

    required property var decision
    required property var entry
    property string subject
    property string failure
    property var written

    title: Texts.translate(decision.title, {title: subject})
    form: RecommendationForm {
        id: recommendation
        onSucceeded: answer => sheet.closeWith(answer)
    }
    contentSpacing: 14
    contentEnabled: !sendButton.loading
    defaultAction: sendButton
    footer: FilledButton {
        id: sendButton
        Layout.fillWidth: true
        implicitHeight: 48
        icon.name: sheet.entry.topicId ? "save" : "star"
        text: Texts.translate(sheet.entry.topicId ? "profileSave" : sheet.decision.label)
        textWeight: 700
        loading: recommendation.sending.running
        onClicked: recommendation.submit()
    }
    Component.onCompleted: recommendation.open(entry, written ?? {})

    FormNumber {
        name: "sort"
        focus: true
        label: Texts.translate("adminSortValueLabel")
        placeholderText: Texts.translate("adminTopicSortHint")
    }
    FormChoice {
        name: "status"
        label: Texts.translate("adminTopicRecommendStatus")
        options: [{value: 1, label: Texts.translate("adminTopicRecommendOn")},
                  {value: 0, label: Texts.translate("adminTopicRecommendOff")}]
    }
    FormMoment { name: "start_at"; label: Texts.translate("adminTopicDisplayStart") }
    FormMoment { name: "end_at"; label: Texts.translate("adminTopicDisplayEnd") }
    FormText {
        name: "remark"
        label: Texts.translate("adminTopicOpsRemark")
        placeholderText: Texts.translate("adminOptional")
        fewestLines: 2
    }
}
