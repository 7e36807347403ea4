import Tessellane.Editor

// How the pen draws, where colours have a place of their own.
OptionPanel {
    PenQuickBar {}
}
