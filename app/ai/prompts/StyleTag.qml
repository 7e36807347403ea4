import Tessellane.Components

// The style of a scheme, if it has one.
ToneLabel {
    visible: text !== ""
    maximumWidth: 140
    textSize: 11
    tone: Theme.shade("#B4316B", "#F7A8C6")
}
